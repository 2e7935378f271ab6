using CsMsg;
using Step = CsMsg.c2s_info_role_setGuideOk.Types.E_guide;

namespace Valley.Client;

/// <summary>Leads a newcomer through his first steps: the tutorial is offered, then he gives himself a name.</summary>
public sealed class GuideMgr : LobbyManager
{
    /// <summary>The tutorial has been played, and the server has not said that it knows.</summary>
    private bool _isPlayedUnheard;

    public GuideMgr() => Hub.netManager.LessonOver.AddListener(OnceZhiYin);

    /// <summary>The tutorial has been played or declined.</summary>
    public static bool IsOfferAnswered => IsDone(Step.Newzhanghao);

    /// <summary>There are steps to be done: nothing else should come between.</summary>
    public static bool IsNewcomer => !IsDone(Step.Newname) || !IsOfferAnswered;

    public override void ResetData() => _isPlayedUnheard = false;

    public override void Enter(s2c_connector_main_enter entry)
    {
        if (_isPlayedUnheard) TellPlayed();
    }

    public override void AskAfterLogin() => OnceOpen();

    /// <summary>Shows the next step, if there is one.</summary>
    public void OnceOpen()
    {
        if (IsNewcomer) UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.GiveName)?.Show(null);
    }

    /// <summary>Back from the tutorial.</summary>
    public void OnceZhiYin()
    {
        if (!IsOfferAnswered) TellPlayed();
        OnceOpen();
    }

    public void AnswerOffer()
    {
        Gateway.Send(new c2s_info_role_setGuideOk { Index = Step.Newzhanghao });
        Finish(Step.Newzhanghao);
    }

    /// <summary>The server alone knows which names are possible.</summary>
    public void SendMsg_ChangedName(string name, Action accepted) => Hub.personalDateMgr.SendMsg_ChangedName(name, () =>
    {
        Finish(Step.Newname);
        accepted();
    });

    /// <summary>The present comes by mail.</summary>
    private void TellPlayed()
    {
        _isPlayedUnheard = true;
        Gateway.Request<s2c_info_role_getNewerGift>(new c2s_info_role_getNewerGift(), _ =>
        {
            _isPlayedUnheard = false;
            AnswerOffer();
        });
        Finish(Step.Newzhanghao);
    }

    private static bool IsDone(Step step) => (Hub.mUserInfo.Guide & (1 << (int)step)) != 0;

    private static void Finish(Step step) => Hub.mUserInfo.Guide |= 1 << (int)step;
}

public sealed partial class UserNetData
{
    public GuideMgr GuideMgr => Get<GuideMgr>();
}
