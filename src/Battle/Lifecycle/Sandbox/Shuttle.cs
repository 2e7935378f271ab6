namespace Valley.Battle;

/// <summary>A test hero who walks left and right in front of the capture point.</summary>
internal sealed class Shuttle(int uid, int angleLeft)
{
    private const int LeftEnd = -15000;
    private const int RightEnd = 0;

    private bool _isLeft = true;

    public int Uid => uid;

    public void Walk(HeroEntity hero)
    {
        if (_isLeft && hero.LogicPos.x <= LeftEnd) _isLeft = false;
        else if (!_isLeft && hero.LogicPos.x >= RightEnd) _isLeft = true;
        LocalPlayers.Operate(uid, InputType.Move, _isLeft ? angleLeft : -angleLeft);
    }
}
