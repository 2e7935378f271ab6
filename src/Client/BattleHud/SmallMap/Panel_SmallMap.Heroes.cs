/*
 * Puts up to six heroes on the small map and keeps their icons in step with the battle. FindHeroes
 * collects and hides the icon nodes when the panel is built; InitPlayers later pairs them with the
 * scene's heroes by index, and needs _turn and the map sizes set before it runs. From then on the
 * heroes' signals drive two paths, OnMoveTo2 for place and heading and ShowHero for visibility,
 * and both find the icon through _heroIcons.
 */
using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The heroes: the other side's only while the player's camp sees them.</summary>
public sealed partial class Panel_SmallMap
{
    private const string OwnHero = "Img/Dynamic_MobaBattle/fighting_ui_gplayer";
    private const string Friend = "Img/Dynamic_MobaBattle/fighting_ui_gplayer2";
    private const string Foe = "Img/Dynamic_MobaBattle/fighting_ui_gplayer4";
    private const int HeroIcons = 6;

    private readonly Dictionary<BaseEntity, Node> _heroIcons = [];
    private Node[] _playerTemplates = [];

    private void FindHeroes()
    {
        _playerTemplates = [.. Enumerable.Range(1, HeroIcons).Select(i => _map.Need($"Player/player{i}"))];
        foreach (Node icon in _playerTemplates) icon.Active = false;
    }

    private void InitPlayers(BattleScene scene)
    {
        // Heroes past the sixth get neither icon nor listeners; icons left over stay hidden, as
        // FindHeroes left them.
        for (int i = 0; i < scene.AllHeroEntities.Count && i < HeroIcons; i++)
        {
            HeroEntity hero = scene.AllHeroEntities[i];
            Node icon = _heroIcons[hero] = _playerTemplates[i];
            EntitySignalSet signals = hero.SignalSet;
            _listeners.Add(signals.OnDeath2Signal, (it, _) => ShowHero(it));
            _listeners.Add(signals.OnRevive2Signal, ShowHero);
            _listeners.Add(signals.OnMoveTo2Signal, OnMoveTo2);
            _listeners.Add(signals.OnShowModelSignal, ShowHero);
            _listeners.Add(signals.OnHideModelSignal, ShowHero);
            Image image = icon.Need<Image>("image");
            image.Sprite = BResources.Load<Sprite>(PictureOf(hero));
            image.SetNativeSize();
            // The signals tell of later changes, so the starting place and visibility are set here
            // by hand.
            OnMoveTo2(hero, hero.LogicPos);
            ShowHero(hero);
            // Among friends one looks for oneself first.
            if (hero.IsMainHero) icon.SetAsLast();
        }
    }

    private string PictureOf(HeroEntity hero)
    {
        if (hero.IsMainHero) return OwnHero;
        return Sides.IsOwn(hero.Camp) ? Friend : Foe;
    }

    private void OnMoveTo2(BaseEntity hero, SVector3 pos)
    {
        if (_heroIcons.TryGetValue(hero, out Node? icon)) RefreshPlayerPosAndForward(icon, pos * _turn, hero.LogicForward * _turn);
    }

    /// <summary>Both already turned as the map is.</summary>
    private void RefreshPlayerPosAndForward(Node icon, SVector3 sPos, SVector3 sForward)
    {
        icon.Rect!.AnchoredPosition = GetSmallMapPos(sPos);
        // The angle to +z does not tell the side, so x gives the sign: a quarter turn towards +x
        // becomes negative, one towards -x positive.
        float heading = Angles.Between(Vector3.UnitZ, sForward.InMetres);
        icon.LocalEuler = new Vector3(0, 0, sForward.x < 0 ? heading : -heading);
    }

    /// <summary>Asked of the hero himself: death, return and sight come in any order.</summary>
    private void ShowHero(BaseEntity hero)
    {
        // A dead hero is hidden whatever his camp; a living foe also needs his model shown.
        if (_heroIcons.TryGetValue(hero, out Node? icon)) icon.Active = !hero.IsDie && (Sides.IsOwn(hero.Camp) || hero.IsModelShown);
    }
}
