namespace Valley.Battle;

/// <summary>
/// Reads the state of a battle field by field. A digest, a dump and a comparison are all made of the same list, so none
/// can miss what another sees.
/// </summary>
public interface IStateReader
{
    void Read(string field, int value);

    void Read(string field, SVector3 value);
}
