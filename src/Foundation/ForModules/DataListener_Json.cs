namespace Valley.Foundation;

/// <summary>Takes its names and values from the public fields of a record.</summary>
public sealed class DataListener_Json : ADataListener
{
    public void SetMap(object o)
    {
        foreach (System.Reflection.FieldInfo field in o.GetType().GetFields())
        {
            AddData(field.Name);
            SetData(field.Name, field.GetValue(o), true);
        }
    }

    public string Tojson() => Json.Write(Values);
}
