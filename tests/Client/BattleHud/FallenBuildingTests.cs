/*
 * Fells the first building of a kind and checks that its ruin alone appears.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class FallenBuildingTests : PlayedBattle
{
    [Theory]
    [InlineData(EUnitType.ETower)]
    [InlineData(EUnitType.EBase)]
    public void A_ruin_lies_only_where_a_building_has_fallen(EUnitType kind)
    {
        Begin();
        // The list is copied up front, so the fallen building keeps index 0 even if the scene's
        // own collection changes.
        List<BaseEntity> buildings = [.. BattleScene.instance.GetEntitiesByUnitType([kind])];
        bool[] Ruins() => [.. buildings.Select(building => building.View.transform!.Need("ruin").Active)];
        Assert.DoesNotContain(true, Ruins());
        buildings[0].Die(null);
        Assert.Equal([true, .. buildings.Skip(1).Select(_ => false)], Ruins());
    }
}
