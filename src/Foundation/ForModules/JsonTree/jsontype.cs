namespace Valley.Foundation;

#pragma warning disable CS8981 // The name is that of the kinds in all our tools.
public enum jsontype
{
    Value_Number = 0,
    Value_String = 1,
    Array = 2,
    Object = 3,
}
