using static Quorel.DefineScene;

namespace Quorel.Borrowed;

/// <summary>Events that a move between scenes sets off.</summary>
public static class EventOccurrenceManager
{
    public static bool CheckMapOutEvent(SCENE now, SCENE next) => false;

    public static bool CheckMapInEvent(SCENE next) => false;
}

/// <summary>Where the town's people are.</summary>
public static class TownCharacterManager
{
    public static bool mIsChangeVillager;

    public static void ClearHomeInfoRecheck() { }
}
