namespace Quorel.Engine;

/// <summary>Marks a class or struct whose fields <see cref="RecordJson"/> writes and reads.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class SavedRecordAttribute : Attribute;

/// <summary>Keeps a public field out of the JSON text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;

/// <summary>Takes a private field into the JSON text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;

/// <summary>A record that has something to do before it is written or after it was read.</summary>
public interface ISavedCalls
{
    void BeforeWriting() { }

    void AfterReading() { }
}
