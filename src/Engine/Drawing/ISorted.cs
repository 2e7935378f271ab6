namespace Valley.Engine;

/// <summary>What takes its place in the one list that a camera draws: a canvas or a renderer.</summary>
public interface ISorted
{
    Node Node { get; }
    string SortingLayer { get; set; }
    int SortingOrder { get; set; }
}
