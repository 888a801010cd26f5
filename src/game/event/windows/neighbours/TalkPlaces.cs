namespace Quorel.Borrowed.Talks;

/// <summary>A villager's house, as far as talks in it need to know it.</summary>
public sealed class VillagerManager : Component
{
    public Quorel.CommonTalkEventManager? GetCommonTalkEventManager() => null;

    public TownCharacterManager? GetTownCharacterManager() => null;
}

/// <summary>A friend's home, likewise.</summary>
public sealed class VisitManager : Component
{
    public Quorel.CommonTalkEventManager? GetCommonTalkEventManager() => null;

    public TownCharacterManager? GetTownCharacterManager() => null;
}
