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

    private readonly Node? paperObtainSuccessEffect;

    public PaperSpotView(BaseArea area, Node spot)
    {
        Node? paperProgressEffect = BResources.Load<Template>(ProgressPath)?.Copy(spot);
        paperProgressEffect?.PutInto(spot);
        CustomPaperProgress? _controlProgress = paperProgressEffect?.GetAll<CustomPaperProgress>(includeInactive: true).FirstOrDefault();
        paperObtainSuccessEffect = BResources.Load<Template>(ObtainPath)?.Copy(spot);
        paperObtainSuccessEffect?.PutInto(spot, new Vector3(0, ObtainHeight, 0));
        HideObtained();
        _controlProgress?.Progress = 0;
        area.SignalSet.OnUpdatePaperProgressSignal.AddListener(thousandths => _controlProgress?.Progress = thousandths / 1000f);
        area.SignalSet.OnPickUpPaperSignal.AddListener(OnPickUpPaper);
    }

    private void OnPickUpPaper(BaseArea area, BattlePaper paper)
    {
        if (paperObtainSuccessEffect is null) return;
        paperObtainSuccessEffect.Active = true;
        Tweens.After(ObtainTime, HideObtained, paperObtainSuccessEffect).InRealTime();
    }

    private void HideObtained() => paperObtainSuccessEffect?.Active = false;
}
