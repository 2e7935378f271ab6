namespace Valley.Interface;

/// <summary>An attribute that names the template of its class; the content build checks the class's fields against it.</summary>
public interface IHasTemplate
{
    string ResourcePath { get; }
}
