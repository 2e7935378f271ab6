/*
 * Checks how the player's wishes become operations, and what operations do to a hero. On the way
 * out, InputSys holds wishes until CollectInput and passes them to the IOperation it was given,
 * mostly an Outbox that writes them down. On the way in, a frame with messages is run directly
 * through FrameSyncSys.RunOneFrame. Where sending is checked, the executor and the main hero are
 * set on the shared InputSys first, by Begin or by the test itself.
 */
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

public class InputTests
{
    private static InputSys Input => InputSys.instance;

    /// <summary>
    /// A skill displaces a waiting step, whichever was asked for first, while an attack (slot 0)
    /// gives way to a step, even to one already sent. MoveEnd is not lost like a step: it goes out
    /// ahead of the skill. Two skills keep the order in which they were asked for.
    /// </summary>
    [Theory]
    [InlineData("move 90, move 180", "Move 90")]
    [InlineData("move 90, skill 2", "Skill02 45")]
    [InlineData("skill 2, move 90", "Skill02 45")]
    [InlineData("move 90, skill 0", "Move 90")]
    [InlineData("move 90, sent, skill 0", "Move 90")]
    [InlineData("skill 0", "Attack 45")]
    [InlineData("skill 1, end", "MoveEnd 0, Skill01 45")]
    [InlineData("skill 3, skill 1", "Skill03 45, Skill01 45")]
    [InlineData("end, face", "UseFace 7, MoveEnd 0")]
    public void TheStrongestWishOfAFrameIsSentFirstAndOnlyStepsAreLost(string wishes, string sent)
    {
        using SmallBattle battle = new();
        Outbox outbox = Begin(battle.AddHero(ECamp.EBlue, 0, 0));
        battle.AddMonster(EUnitType.EScarecrow, ECamp.ENeutral, 1500, 0, 5007);
        foreach (string wish in wishes.Split(", "))
        {
            // The wish is only chosen here and carried out below. "sent" closes a collection in
            // the middle of a row, and a word without an arm of its own, such as "face", ends in
            // the last one.
            Action ask = wish.Split(' ') switch
            {
                ["move", var angle] => () => Input.ReqMove(int.Parse(angle)),
                ["skill", var slot] => () => Input.ReqSkill(int.Parse(slot), 45, 500),
                ["end"] => Input.ReqEndMove,
                ["sent"] => Input.CollectInput,
                _ => () => Input.ReqUseFace(7, 8),
            };
            ask();
        }

        // What the first collection leaves over can go out with the second; no row expects more
        // than two messages.
        Input.CollectInput();
        Input.CollectInput();
        Assert.Equal(sent.Split(", "), outbox.Sent);
    }

    [Fact]
    public void WhoeverTakesAllIsToldEachWishAtOnce()
    {
        using SmallBattle battle = new();
        Outbox outbox = Begin(battle.AddHero(ECamp.EBlue, 0, 0));
        // CollectInput is not called in this test, so each wish has to be out already. The order
        // is therefore that of asking, and MoveEnd does not overtake Skill02.
        outbox.TakesAll = true;
        Input.ReqSkill(2, 45, 500);
        Input.ReqEndMove();
        Input.ReqSkill(1, 45, 500);
        Assert.Equal(["Skill02 45", "MoveEnd 0", "Skill01 45"], outbox.Sent);
    }

    /// <summary>It runs several frames at once, and what is handed over meanwhile lands in one and the same of the next.</summary>
    [Fact]
    public void ASlowPictureLosesNoWish()
    {
        using SmallBattle battle = new();
        Input.SetMsgExecute(new LocalMsgExecute());
        Input.SetMainHeroEntity(battle.AddHero(ECamp.EBlue, 0, 0));
        // A picture first runs the waiting frames and then lets the server close three more, so
        // the wishes below fall into a battle already under way.
        ShowPicture();
        ShowPicture();
        Input.ReqSkill(1, 45, 500);
        Input.ReqEndMove();
        for (int i = 0; i < 3; i++) ShowPicture();
        // Messages are gathered over the whole run of frames, so a wish sent twice would show up
        // here just like a lost one.
        IEnumerable<frameMsg> done = Enumerable.Range(0, FrameSyncSys.instance.NetFrame).SelectMany(id => FrameSyncSys.instance.GetLogicFrame(id)!.Msg);
        Assert.Equal([InputType.MoveEnd, InputType.Skill01], done.Select(message => (InputType)message.Optype));

        static void ShowPicture()
        {
            FrameSyncSys.instance.OnFrameUpdate();
            LocalNetSys.instance.OnFrameUpdate(3 * FrameSyncSys.LOGIC_FRAME_DELTA * 1000);
        }
    }

    /// <summary>A battle that catches up runs many frames in one picture, and what one of them brings is answered in the next.</summary>
    [Fact]
    public void EachFrameIsToldWhatWasWishedInTheOneBefore()
    {
        using SmallBattle battle = new();
        Outbox outbox = Begin(battle.AddHero(ECamp.EBlue, 0, 0));
        for (int id = 0; id <= 3; id++) FrameSyncSys.instance.AddLogicFrame(new s2c_onFrame { FrameId = id });
        FrameSyncSys.instance.OnFrameSyncUpdate += () => Input.ReqMove(FrameSyncSys.instance.CurFrame);
        FrameSyncSys.instance.OnFrameUpdate();
        // Of the frames 0 to 3 the newest waits, so three run and wish for Move 0, 1 and 2. Move 0
        // goes out with frame 1 and Move 1 with frame 2; Move 2 would need frame 3.
        Assert.Equal(["Move 0", "Move 1"], outbox.Sent);
    }

    [Fact]
    public void TheDeadOnlyChooseAndExcludedOrdersDoNothing()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        Begin(hero);
        List<int> orders = [];
        hero.SignalSet.OnUseChatQuickSignal.AddListener((_, order) => orders.Add(order));
        Input.SetExcludeOrder([(int)InputType.OrderRetreat]);
        hero.Die(null);
        Run(hero, InputType.Move, InputType.OrderAttack, InputType.OrderRetreat, (InputType)0);
        // Adding 256 leaves the low byte unchanged, so a number cut down to a byte would look like
        // an order again. No listener may hear of it.
        Input.HandleOperate(hero, (int)InputType.OrderRetreat + 256, 0, 0);
        Assert.Equal([(int)InputType.OrderAttack], orders);
        Assert.Equal(EFsmStateType.Die, hero.GetCurrentState());
    }

    /// <summary>What a changed client sends is bounded before anybody obeys it.</summary>
    [Theory]
    [InlineData(700, 700)]
    [InlineData(3000, 1000)]
    [InlineData(int.MinValue, 0)]
    public void NobodyReachesFurtherThanHisSkill(int sent, int range)
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        BaseSkillCtrl skill = hero.Learn(4, _ => { });
        hero.ChangeState(EFsmStateType.Idle, true);
        // Arg2 carries the reach that is wished for: 700 stays, 3000 is cut to 1000 and a negative
        // number is raised to 0.
        FrameSyncSys.instance.RunOneFrame(new s2c_onFrame { Msg = { new frameMsg { Uid = hero.ServerId, Optype = (int)InputType.Skill04, Arg2 = sent } } });
        Assert.Equal(range, skill.Range);
    }

    private static Outbox Begin(HeroEntity hero)
    {
        Outbox outbox = new();
        Input.SetMsgExecute(outbox);
        Input.SetMainHeroEntity(hero);
        return outbox;
    }

    private static void Run(HeroEntity hero, params InputType[] types)
    {
        s2c_onFrame frame = new();
        foreach (InputType type in types) frame.Msg.Add(new frameMsg { Uid = hero.ServerId, Optype = (int)type });
        frame.Msg.Add(new frameMsg { Uid = 999, Optype = (int)InputType.Move });
        FrameSyncSys.instance.RunOneFrame(frame);
    }

    private sealed class Outbox : IOperation
    {
        public List<string> Sent { get; } = [];

        public bool TakesAll { get; set; }

        public void ReqOperate(int frameId, OperateData operateData) => Sent.Add($"{operateData.Act} {operateData.Arg1}");
    }
}
