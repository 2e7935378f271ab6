namespace Valley.Battle;

/// <summary>What a player can do. Of two wishes within one logic frame the higher number comes first.</summary>
public enum InputType : byte
{
    None = 0,
    Test = 1,
    Move = 3,
    Attack = 5,
    Skill01 = 6,
    Skill02 = 7,
    Skill03 = 8,
    Skill04 = 9,
    Passive01 = 16,
    Passive02 = 17,
    Passive03 = 18,
    BattleSkill01 = 20,
    BattleSkill02 = 21,
    BattleSkill03 = 22,
    ReinforceSkill01 = 25,
    ReinforceSkill02 = 26,
    ReinforceSkill03 = 27,
    UseProp = 30,
    OrderGather = 31,
    OrderAttack = 32,
    OrderRetreat = 33,
    OrderAnswer = 34,
    MoveEnd = 40,
    UseFace = 50,
}
