namespace Valley.Foundation;

/// <summary>Pictures, models, effects and sounds: a row names the file, its folder type the folder.</summary>
public static partial class AnalysisInTranslate
{
    /// <summary>
    /// Rows hold these numbers in FolderType, so changing one here cuts off the rows that carry it.
    /// Each must stay unique: the tables are filled through indexers, where a second entry with the
    /// same key replaces the first without an error. Zero can't serve as a type, because PathOf
    /// treats it as unset.
    /// </summary>
    public const int PetIcon = 11;
    public const int headPortrait = 21;
    public const int PictureFrame = 31;
    public const int Role = 41;
    /// <summary>
    /// Leads to pictures below Img/, while SkillMonster leads to effects and L_Monster to
    /// MobaBattle/Monster/.
    /// </summary>
    public const int Monster = 42;
    public const int Skill = 51;
    /// <summary>
    /// For pets, heroes and pagodas the H_ type leads below HighModel/ and the L_ type below
    /// MobaBattle/.
    /// </summary>
    public const int H_Pet = 61;
    public const int L_Pet = 62;
    public const int H_Hero = 71;
    public const int L_Hero = 72;
    public const int Face = 81;
    public const int ItemIcon = 91;
    public const int Battle_UI = 100;
    public const int AudioClip = 101;
    public const int KillBroadcast = 110;
    public const int TranslatableImage = 120;
    public const int Map = 130;
    public const int SkillBattle = 140;
    public const int SkillPet = 141;
    public const int SkillHero = 142;
    public const int SkillMonster = 143;
    public const int SkillBulid = 144;
    public const int SkillSummoning = 145;
    public const int Buff = 146;
    public const int L_Monster = 151;
    public const int Prop_Model = 161;
    public const int Paper_Model = 162;
    public const int NoviceGuideModel = 171;
    /// <summary>
    /// The number 172 has no entry: a named row that carried it would be logged and get its bare
    /// file name, without a folder.
    /// </summary>
    public const int NoviceGuideTexture = 173;
    public const int H_Pagoda = 181;
    public const int L_Pagoda = 182;

    /// <summary>The folder of each folder type.</summary>
    public static readonly Dictionary<int, string> ResourcePath = new()
    {
        [PetIcon] = "Img/Dynamic_PetIcon/",
        [headPortrait] = "Img/Dynamic_headPortrait/",
        [PictureFrame] = "Img/Dynamic_PictureFrame/",
        [Role] = "Img/Dynamic_Role/",
        [Monster] = "Img/Dynamic_Monster/",
        [Skill] = "Img/Dynamic_Skill/",
        [H_Pet] = "HighModel/Pet/",
        [L_Pet] = "MobaBattle/Pet/",
        [H_Hero] = "HighModel/Hero/",
        [L_Hero] = "MobaBattle/Hero/",
        [Face] = "Img/Dynamic_Face/",
        [ItemIcon] = "Img/Dynamic_ItemIcon/",
        [Battle_UI] = "Img/Dynamic_MobaBattle/",
        [AudioClip] = "AudioClip/",
        [KillBroadcast] = "Img/Dynamic_KillBroadcast/",
        [TranslatableImage] = "Img/Dynamic_TranslatableImage/",
        [Map] = "Img/Dynamic_Map/",
        [SkillBattle] = "Effect/BattleEffect/Skill/Battle/",
        [SkillPet] = "Effect/BattleEffect/Skill/Pet/",
        [SkillHero] = "Effect/BattleEffect/Skill/Hero/",
        [SkillMonster] = "Effect/BattleEffect/Skill/Monster/",
        [SkillBulid] = "Effect/BattleEffect/Skill/Bulid/",
        [SkillSummoning] = "Effect/BattleEffect/Skill/Summoning/",
        [Buff] = "Effect/BattleEffect/Buff/",
        [L_Monster] = "MobaBattle/Monster/",
        [Prop_Model] = "MobaBattle/Prop/",
        [Paper_Model] = "MobaBattle/Paper/",
        [NoviceGuideModel] = "NoviceGuide/",
        [NoviceGuideTexture] = "Img/Dynamic_NoiceGuide/",
        [H_Pagoda] = "HighModel/Pagoda/",
        [L_Pagoda] = "MobaBattle/Pagoda/",
    };

    /// <summary>What shows when a row of a folder type has no name.</summary>
    public static readonly Dictionary<int, string> faultTolerantPath = new()
    {
        [PetIcon] = "Img/Dynamic_PetIcon/pet_01",
        [headPortrait] = "Img/Dynamic_headPortrait/Portrait01",
        [PictureFrame] = "Img/Dynamic_PictureFrame/headportraitframe_01",
        [Role] = "Img/Dynamic_Role/hero_01",
        [Monster] = "Img/Dynamic_Monster/base_02",
        [Skill] = "Img/Dynamic_Skill/initiative_assist_01",
        [H_Pet] = "HighModel/Pet/pet01_model01_h",
        [L_Pet] = "MobaBattle/Pet/pet04_model01_l",
        [H_Hero] = "HighModel/Hero/hero01_model01_h",
        [L_Hero] = "MobaBattle/Hero/hero01_model01_l",
        [Face] = "Img/Dynamic_Face/emoji-01",
        [ItemIcon] = "Img/Dynamic_ItemIcon/change_item_currency_gold_01",
        [KillBroadcast] = "Img/Dynamic_KillBroadcast/kill_figure_blue_001",
        [TranslatableImage] = "Img/Dynamic_Face/emoji-01",
        [Map] = "Img/Dynamic_Map/instance_01",
        [SkillBattle] = "Effect/BattleEffect/Skill/Battle/eft_battle_a_attack_01/eft_battle_a_attack_01_bear_head",
        [SkillPet] = "Effect/BattleEffect/Skill/Pet/eft_pet_01_skill/eft_pet_01_skill_bear_head",
        [SkillHero] = "Effect/BattleEffect/Skill/Hero/eft_hero_01_atk/eft_hero_01_atk_bear_body",
        [SkillMonster] = "Effect/BattleEffect/Skill/Monster/",
        [SkillBulid] = "Effect/BattleEffect/Skill/Bulid/",
        [SkillSummoning] = "Effect/BattleEffect/Skill/Summoning/",
        [Buff] = "Effect/BattleEffect/Buff/eft_b_buff_regain",
        [L_Monster] = "MobaBattle/Monster/monster01_model01",
        [Prop_Model] = "MobaBattle/Prop/scroll02_model10_l",
        [Paper_Model] = "MobaBattle/Paper/scroll02_model01_l",
        [H_Pagoda] = "HighModel/Pagoda/defenderblue07_model01_l",
        [L_Pagoda] = "MobaBattle/Pagoda/defenderblue07_model01_l",
    };
}
