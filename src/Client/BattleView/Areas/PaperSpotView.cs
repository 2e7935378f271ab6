/*
 * Shows two signals of a BaseArea as effects on the node of a spot. The constructor copies both
 * effect templates into that node, hides them and only then subscribes. After that the progress
 * signal alone drives the ring, and the pick-up signal shows the second effect for a limited time.
 * An effect whose template doesn't load stays null, and the null checks skip it without disturbing
 * the other.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A spot for blueprints: a ring fills while somebody waits for his.</summary>
internal sealed class PaperSpotView
{
    private const string ProgressPath = "MobaBattle/Common/PaperProgressEffect2";
    private const string ObtainPath = "MobaBattle/Common/PaperObtainSuccessEffect";
    private const float ObtainHeight = 0.17f, ObtainTime = 2;

    private readonly Node? paperProgressEffect, paperObtainSuccessEffect;
    private readonly CustomPaperProgress? _controlProgress;

    public PaperSpotView(BaseArea area, Node spot)
    {
        paperProgressEffect = BResources.Load<Template>(ProgressPath)?.Copy(spot);
        paperProgressEffect?.PutInto(spot);
        _controlProgress = paperProgressEffect?.GetAll<CustomPaperProgress>(includeInactive: true).FirstOrDefault();
        paperObtainSuccessEffect = BResources.Load<Template>(ObtainPath)?.Copy(spot);
        paperObtainSuccessEffect?.PutInto(spot, new Vector3(0, ObtainHeight, 0));
        HideObtained();
        UpdateProgress(0);
        area.SignalSet.OnUpdatePaperProgressSignal.AddListener(UpdateProgress);
        area.SignalSet.OnPickUpPaperSignal.AddListener(OnPickUpPaper);
    }

    /// <summary>An empty ring says nothing.</summary>
    private void UpdateProgress(int thousandths)
    {
        // 250 switches the effect on and fills a quarter of it; 0 switches it off, which is also
        // how the constructor hides it.
        paperProgressEffect?.Active = thousandths > 0;
        _controlProgress?.Progress = thousandths / 1000f;
    }

    private void OnPickUpPaper(BaseArea area, BattlePaper paper)
    {
        if (paperObtainSuccessEffect is null) return;
        paperObtainSuccessEffect.Active = true;
        // Counted in real time, so the game's time scale doesn't stretch the two seconds.
        Tweens.After(ObtainTime, HideObtained, paperObtainSuccessEffect).InRealTime();
    }

    private void HideObtained() => paperObtainSuccessEffect?.Active = false;
}
