/*
 * Checks where a pet stands beside its master, when it starts and stops walking, and what keeps it
 * from following. Each test sets the master and the speed, then runs frames and measures
 * distances.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

public sealed class FollowMasterTests : EngineTest
{
    [Fact]
    public void A_pet_walks_after_its_master_and_rests_beside_him()
    {
        Node master = new("hero");
        FollowMaster pet = new Node("pet").Add<FollowMaster>();
        List<EPetState> states = [];
        pet.OnChangeState += states.Add;
        pet.SetFollow(master);
        pet.SetSpeed(4);
        // SetFollow puts the pet at its place at once, about 1.98 from the master.
        Assert.Equal(new Vector3(1.4f, 0, -1.4f), pet.Node.Position);

        master.Position = new Vector3(0, 0, 4);
        RunFrames(60);
        Assert.InRange(Vector3.Distance(master.Position, pet.Node.Position), 1.7f, 2);
        Assert.Equal([EPetState.Move, EPetState.Idle], states);

        // In the Skill state the pet stays where it is, even with its master far away.
        pet.SetPetState(EPetState.Skill);
        master.Position = new Vector3(0, 0, 20);
        Vector3 before = pet.Node.Position;
        RunFrames(20);
        Assert.Equal(before, pet.Node.Position);
    }

    [Fact]
    public void In_a_crowd_a_pet_leaves_its_master_s_side_for_the_place_it_is_given()
    {
        FollowMaster pet = new Node("pet").Add<FollowMaster>();
        pet.SetFollow(new Node("hero"));
        pet.SetSpeed(4);
        // Aside replaces the usual place, and the pet may stop up to 0.7 short of it.
        pet.Aside = () => new Vector3(3, 0, 0);
        RunFrames(120);
        Assert.InRange(Vector3.Distance(new Vector3(3, 0, 0), pet.Node.Position), 0, 0.7f);
    }
}
