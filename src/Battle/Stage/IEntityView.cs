namespace Valley.Battle;

/// <summary>
/// The picture of one unit. It takes millimetres, milliseconds and thousandths, never answers, and listens to the
/// unit's signals from <see cref="BindEntity"/> on.
/// </summary>
public interface IEntityView
{
    void BindEntity(BaseEntity unit) { }

    void SetPosition(SVector3 pos) { }

    void SetForward(SVector3 forward, bool immediately) { }

    void BeginMove(bool isNormalMove, int speed) { }

    void SetTargetPosition(SVector3 target, int time) { }

    void EndMove(bool isNormalMove, SVector3 endPos) { }

    void SetAnimation(string state) { }

    void SetParameters(string name, int thousandths) { }

    void SetVisible(bool shown, bool inGrass) { }

    void SetAtkRange(int radius, bool shown) { }

    void Update() { }

    void Clear() { }
}
