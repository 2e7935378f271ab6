namespace Valley.Interface;

#pragma warning disable CS8981 // A name of small letters: so it is called in the records of poses.

/// <summary>What has changed about a bone since the frame before.</summary>
[Flags]
public enum changetag
{
    NoChange = 0,
    Trans = 1,
    Rotate = 2,
    TransRotate = Trans | Rotate,
    Scale = 4,
    TransScale = Trans | Scale,
    RotateScale = Rotate | Scale,
    All = Trans | Rotate | Scale,
}
