/*
 * Flattens the battle into a list of ints with a parallel list of field names, so that two runs
 * can be compared number by number. Take refills both from the frame, the counters, the capture
 * progress, then the units and the bullets; units add their own numbers through Read. Digest
 * hashes the values, and Name turns a place in the list back into an owner and a field.
 */
namespace Valley.Battle;

/// <summary>
/// The state of the battle after a frame, as one list of numbers: what two machines must have in common. Digest,
/// recording and the name of a difference all come from it.
/// </summary>
public sealed class BattleState : IStateReader
{
    private const ulong DigestStart = 14695981039346656037;
    private const ulong DigestFactor = 1099511628211;
    private const string UnitField = "unit";
    private const string BulletField = "bullet";

    /// <summary>
    /// Entry i names the number at Values[i], so both lists grow together in Read and are cleared
    /// together in Take.
    /// </summary>
    private readonly List<string> _fields = [];
    private AreaMachine? _machine;

    public List<int> Values { get; } = [];

    /// <summary>64-bit FNV-1a.</summary>
    public ulong Digest
    {
        get
        {
            ulong digest = DigestStart;
            foreach (int value in Values)
            {
                // Takes the four bytes from the lowest up by shifting, so the digest doesn't
                // depend on the machine's byte order: 258 feeds 2, 1, 0, 0.
                for (int shift = 0; shift < 32; shift += 8) digest = (digest ^ (byte)(value >> shift)) * DigestFactor;
            }

            return digest;
        }
    }

    public void Take()
    {
        Values.Clear();
        _fields.Clear();
        Read("frame", FrameSyncSys.instance.CurFrame);
        Read("random draws", PvpTool.DrawCount);
        Read("last unit id", PvpTool.LastUnitId);
        Read("last buff id", PvpTool.LastBuffId);
        Read("last state id", PvpTool.LastStateId);
        Read("last timer id", TimerFrameSys.TimerId);
        // Searched for until found, then kept for the life of this object; 0 is written while
        // there is none.
        Read("capture progress", (_machine ??= BattleScene.instance.FindMachine())?.Progress ?? 0);

        List<BaseEntity> units = BattleScene.instance.AllEntitys;
        for (int i = 0; i < units.Count; i++)
        {
            // This index marks where a unit begins. Name walks back to it, so it must come before
            // the unit's own numbers.
            Read(UnitField, i);
            units[i].ListState(this);
        }

        IReadOnlyList<BaseBulletObjEntity> bullets = BulletManager.instance.Bullets;
        for (int i = 0; i < bullets.Count; i++)
        {
            Read(BulletField, i);
            Read("kind", (int)bullets[i].EBulletObjType);
            Read("position", bullets[i].CurPos);
        }
    }

    public void Read(string field, int value)
    {
        _fields.Add(field);
        Values.Add(value);
    }

    public void Read(string field, SVector3 value)
    {
        Read(field, value.x);
        Read(field, value.y);
        Read(field, value.z);
    }

    /// <summary>Whose number that is, and which.</summary>
    public (string Owner, string Field) Name(int place)
    {
        // Reached when the played state is the shorter one: the differing place lies behind its
        // last number.
        if (place >= _fields.Count) return ("battle", "number of units or bullets");
        for (int i = place; i >= 0; i--)
        {
            if (_fields[i] == BulletField) return ($"bullet {Values[i]}", _fields[place]);
            if (_fields[i] != UnitField) continue;
            // Looks into the living list, so the name is right only while the units are those of
            // the last Take.
            BaseEntity unit = BattleScene.instance.AllEntitys[Values[i]];
            return ($"{unit.UnitType} {unit.EntityId} of {unit.Camp}", _fields[place]);
        }

        return ("battle", _fields[place]);
    }
}
