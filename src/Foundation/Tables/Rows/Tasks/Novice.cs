namespace Valley.Foundation;

/// <summary>Steps of the tutorial battle, in row order.</summary>
public sealed record Novice : ITableRow
{
    /// <summary>Step id.</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";
    public int Step { get; set; }

    /// <summary>Noviceresource air walls closed at this step.</summary>
    [References<Noviceresource>]
    public List<int> CloseWall { get; set; } = [];

    /// <summary>Noviceresource air walls opened at this step.</summary>
    [References<Noviceresource>]
    public List<int> OpenWall { get; set; } = [];

    [References<Noviceresource>] public List<int> OpenArrow { get; set; } = [];

    /// <summary>Guide arrows hidden.</summary>
    [References<Noviceresource>]
    public List<int> CloseArrow { get; set; } = [];

    /// <summary>Guide panel shown: 1 text overlay, 2 click ring, 3 picture panel.</summary>
    public int TextFrame { get; set; }

    /// <summary>1: show the panel chosen by TextFrame (the previous one is hidden); 0: hide the current panel; other values: no change.</summary>
    public int OpenText { get; set; }

    [References<Translate>] public int Description { get; set; }
    [References<Resourcetration>] public int PictureFrameID { get; set; }

    /// <summary>Eight values placing the click ring on the screen.</summary>
    public List<float> ClickOnLocation { get; set; } = [];

    /// <summary>Radius of the click ring.</summary>
    public float Radius { get; set; }

    /// <summary>Event the step waits for.</summary>
    public int EventType { get; set; }

    /// <summary>Seconds to wait.</summary>
    public float WaitTime { get; set; }

    /// <summary>Target position x, y, z of the awaited event.</summary>
    public List<int> TargetPos { get; set; } = [];

    /// <summary>Level awaited by the event.</summary>
    public int TargetLevel { get; set; }

    /// <summary>Unit template id awaited by the event.</summary>
    [References<Monsterattribute>]
    public int TemplateId { get; set; }

    /// <summary>The slot of the skill that the event asks for.</summary>
    public int SkillSlot { get; set; }

    /// <summary>Above 0: experience gain is switched off.</summary>
    public int IsCloseExp { get; set; }

    /// <summary>Above 0: the hero's level is set to this value.</summary>
    public int SetLevel { get; set; }

    /// <summary>Level of the default skills.</summary>
    public int DefaultSkillsLv { get; set; }

    /// <summary>Passive offers imposed on the hero (ids and a level).</summary>
    public List<int> PassiveIndexs { get; set; } = [];

    /// <summary>Battle skills imposed on the hero (ids and a level).</summary>
    [References<Skillinitiative>]
    public List<int> BattleIndexs { get; set; } = [];
}
