using Valley.Foundation;

namespace Valley.Client;

/// <summary>A task that brings points for the battle pass.</summary>
public sealed class ZhanLingTaskDateItem : LobbyTask
{
    public ZhanLingTaskDateItem(Minertask row)
    {
        (id, type, exp, tabletaskName) = (row.Id, row.MinerClass, row.MinerValue, row.MinerDes);
        (jumpPanel, jumpPanelId, rate) = ((Deed)row.MinerType, row.MinerTypeValue, row.MinerTypeValue.FirstOrDefault());
        required = row.MustGet == 1;
    }

    public bool required { get; }

    /// <summary>Tasks of the season stay, and so do those that everybody has.</summary>
    public bool CanSwap => !required && type != SeasonTask && state != Claimed;
}
