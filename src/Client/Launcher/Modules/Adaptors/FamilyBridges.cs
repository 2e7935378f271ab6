using Valley.Battle;

namespace Valley.Client;

/// <summary>The families of the game to which a module can add classes. What a published class leaves out, its base does.</summary>
[Bridge(typeof(IGameStart))]
[Bridge(typeof(AWindow))]
[Bridge(typeof(SubWindow))]
[Bridge(typeof(LobbyManager))]
[Bridge(typeof(WidgetWindow))]
[Bridge(typeof(AScreenView))]
[Bridge(typeof(BasePanel))]
[Bridge(typeof(BaseArea))]
[Bridge(typeof(BaseBuff))]
[Bridge(typeof(PeriodicBuff))]
[Bridge(typeof(BaseSkillCtrl))]
[Bridge(typeof(BaseBattleActiveSkillCtrl))]
[Bridge(typeof(BaseFieldSkillCtrl))]
[Bridge(typeof(BaseRoleSkillCtrl))]
[Bridge(typeof(BasePetSkillCtrl))]
[Bridge(typeof(BaseStrikePetSkillCtrl))]
internal static partial class FamilyBridges;
