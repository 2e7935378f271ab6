using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Shows words that are a picture, in the player's language and at the picture's own size.</summary>
[Needs(typeof(Image))]
public sealed class WordPicture : InterfaceBehaviour
{
    private const string Folder = "Img/Dynamic_TranslatableImage/";

    /// <summary>A name from the list of word pictures.</summary>
    [Names(typeof(Sprite), Folder)]
    public string Words { get; set; } = "";

    /// <summary>In place of a name the resource that the tables give to these words.</summary>
    [Names(typeof(Resourcetration))]
    public int Resource { get; set; }

    /// <summary>Whoever uses the template has to say the words.</summary>
    public bool IsOpen => Words == "" && Resource == 0;

    protected override void OnEnabled() => Show();

    /// <summary>In the language that is chosen now.</summary>
    internal void Show()
    {
        Image image = Need<Image>();
        image.Sprite = Resource != 0
            ? AnalysisInTranslate.GetResourceObj(Resource) as Sprite
            : BResources.Load<Sprite>(Folder + Words + (AnalysisInTranslate.Type == ELanguage.English ? "_en" : ""));
        image.SetNativeSize();
    }
}
