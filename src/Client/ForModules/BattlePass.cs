/*
 * Reads the highest level from zhanLingDate at each call, so no copy can go stale.
 */
namespace Valley.Client;

public sealed partial class ZhanLingMgr
{
    public int MaxLevel => zhanLingDate.MaxLevel;
}
