namespace Quorel;

/// <summary>A map in a form that JSON can hold: a list of keys and one of values.</summary>
[SavedRecord]
public sealed class SerializableDictionary<TKey, TValue>(Dictionary<TKey, TValue> target) : ISavedCalls where TKey : notnull
{
    public List<TKey> keys = [];
    public List<TValue> values = [];

    private Dictionary<TKey, TValue> target = target;

    public SerializableDictionary() : this([]) { }

    public void BeforeSerialize()
    {
        keys = [.. target.Keys];
        values = [.. target.Values];
    }

    /// <summary>Makes the map from both lists; what one of them has more is passed over.</summary>
    public void Deserialize() => target = keys.Zip(values).ToDictionary(p => p.First, p => p.Second);

    public Dictionary<TKey, TValue> ToObject() => target;

    void ISavedCalls.BeforeWriting() => BeforeSerialize();

    void ISavedCalls.AfterReading() => Deserialize();
}
