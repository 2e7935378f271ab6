/*
 * Puts two effects on the spot, a progress ring and a flash for a blueprint picked up, and drives
 * both by the area's signals. Those listeners also keep the view alive, so its creator need not
 * hold it. If an effect can't be loaded its field stays null, and the spot works without it.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A spot for blueprints: a ring fills while somebody waits for his.</summary>
internal sealed class PaperSpotView
{
    private const string ProgressPath = "MobaBattle/Common/PaperProgressEffect2";
    private const string ObtainPath = "MobaBattle/Common/PaperObtainSuccessEffect";
    private const float ObtainHeight = 0.17f, ObtainTime = 2;

    private readonly Node? _paperProgressEffect, _paperObtainSuccessEffect;
    private readonly CustomPaperProgress? _controlProgress;

    public PaperSpotView(BaseArea area, Node spot)
    {
        _paperProgressEffect = BResources.Load<Template>(ProgressPath)?.Copy(spot);
        _paperProgressEffect?.PutInto(spot);
        _controlProgress = _paperProgressEffect?.GetAll<CustomPaperProgress>(includeInactive: true).FirstOrDefault();
        _paperObtainSuccessEffect = BResources.Load<Template>(ObtainPath)?.Copy(spot);
        _paperObtainSuccessEffect?.PutInto(spot, new Vector3(0, ObtainHeight, 0));
        // Both effects start hidden, before the first signal can arrive.
        HideObtained();
        UpdateProgress(0);
        area.SignalSet.OnUpdatePaperProgressSignal.AddListener(UpdateProgress);
        area.SignalSet.OnPickUpPaperSignal.AddListener(OnPickUpPaper);
    }

    /// <summary>An empty ring says nothing.</summary>
    private void UpdateProgress(int thousandths)
    {
        _paperProgressEffect?.Active = thousandths > 0;
        // The ring takes a share from 0 to 1, so 250 thousandths become 0.25.
        _controlProgress?.Progress = thousandths / 1000f;
    }

    private void OnPickUpPaper(BaseArea area, BattlePaper paper)
    {
        if (_paperObtainSuccessEffect is null) return;
        _paperObtainSuccessEffect.Active = true;
        // Hidden again after two seconds of real time, whatever the speed of the battle.
        Tweens.After(ObtainTime, HideObtained, _paperObtainSuccessEffect).InRealTime();
    }

    private void HideObtained() => _paperObtainSuccessEffect?.Active = false;
}
