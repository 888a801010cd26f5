namespace Quorel.Borrowed.Talks;

/// <summary>A friend's home, as far as talks in it need to know it.</summary>
public sealed class VisitManager : Component
{
    public Quorel.CommonTalkEventManager? GetCommonTalkEventManager() => null;

    public TownCharacterManager? GetTownCharacterManager() => null;
}
