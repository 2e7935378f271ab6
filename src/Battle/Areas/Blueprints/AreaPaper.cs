/*
 * Raises the blueprint signals of the area for AreaPaperPaper, which keeps the queue and the
 * waiting times; no such state is held here.
 */
namespace Valley.Battle;

/// <summary>A spot on which blueprints are laid out.</summary>
[Area((int)EAreaType.EPaper)]
public sealed class AreaPaper : BaseArea
{
    public void UpdateProgress(int thousandths) => SignalSet.OnUpdatePaperProgressSignal.Dispatch(thousandths);

    public void OnGeneratePaper(BattlePaper paper) => SignalSet.OnGeneratePaperSignal.Dispatch(this, paper);

    public void OnPickUpPaper(BattlePaper paper) => SignalSet.OnPickUpPaperSignal.Dispatch(this, paper);
}
