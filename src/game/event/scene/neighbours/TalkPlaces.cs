namespace Quorel.Borrowed;

/// <summary>A villager's house, as far as talks in it need to know it.</summary>
public sealed class VillagerManager : Component
{
    public CommonTalkEventManager? GetCommonTalkEventManager() => null;

    public TownCharacterManager? GetTownCharacterManager() => null;
}

/// <summary>A friend's home, likewise.</summary>
public sealed class VisitManager : Component
{
    public CommonTalkEventManager? GetCommonTalkEventManager() => null;

    public TownCharacterManager? GetTownCharacterManager() => null;
}

/// <summary>What scripts ask about a talk that goes on.</summary>
public static class TalkAnswers
{
    public static int GetLovelityBehaviorId(this CommonTalkEventManager talk) => -1;

    public static int GetReturnGiftItemId(this CommonTalkEventManager talk) => -1;

    public static int GetReturnGiftItemNum(this CommonTalkEventManager talk) => -1;
}
