using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Counts down to the moment in which everybody may go.</summary>
[PanelTag(PanelId.Begin, "MobaBattle/Windows/Panel_GameStart")]
public sealed class Panel_GameStart(Node root) : BasePanel(root)
{
    /// <summary>Not "Fight!": a duel begins behind its barriers.</summary>
    private const int Begin = 2502;

    private const string Tick = "AudioClip/interface/count", LastTick = "AudioClip/interface/count-last";
    private const int Seconds = 5;

    private readonly Text _startText = root.GetAll<Text>(includeInactive: true)[0];

    private Tween? _count;

    protected override void OnInit()
    {
    }

    /// <summary>Not on the text: its jump ends all that moves it.</summary>
    protected override void OnShow() => _count = PanelCountdown.Run(Root!, Seconds, ShowSecond);

    protected override void OnHide() => _count?.Kill();

    protected override void OnDestroy() => _count?.Kill();

    /// <summary>Each second jumps into the picture.</summary>
    private void ShowSecond(int left)
    {
        _startText.text = left > 0 ? left.ToString() : AnalysisInTranslate.GetTableInTranslate(Begin);
        UIWindowEffect.ShowWindow_Scale(_startText.Node);
        // The 5 stands for half a second only: without its tick the rest is even, and the horn falls on the words.
        if (left == 0) BattleCue.Play(BattleCue.Fight);
        else if (left < Seconds) AudioMgr.Inst.PlayUISound(left > 1 ? Tick : LastTick);
    }
}
