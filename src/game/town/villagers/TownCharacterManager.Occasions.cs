using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <summary>What concerns all characters at once, and how they notice each other.</summary>
public sealed partial class TownCharacterManager
{
    private const float MERCHANT_CHARACTER_RECOMMEND_DISTANCE = 3;

    /// <summary>Seconds between two merchants' calls.</summary>
    private const float RECOMMEND_INTERVAL = 3;

    /// <summary>How near somebody must come to be looked at, or a shop's window.</summary>
    private const float GLANCE_DISTANCE = 1.1f, WINDOW_DISTANCE = 2.5f;

    /// <summary>Where the shops are that stand.</summary>
    private readonly List<Vector3> mShops = [];

    private readonly List<TownCharacterController> mCharacters = [];
    private float mRecommendTime;
    private int mNextToLook;

    /// <summary>To be called once a frame.</summary>
    public void Update()
    {
        if (mCharacters.Count == 0) return;
        KeepApart();
        mNextToLook = (mNextToLook + 1) % mCharacters.Count;
        var character = mCharacters[mNextToLook];
        character.Glance(NearestTo(character, GLANCE_DISTANCE, walks: false));
        mRecommendTime += Clock.FrameTime;
        if (mRecommendTime > RECOMMEND_INTERVAL) MerchantCharacterUpdate();
    }

    /// <summary>Hides all balloons while the player is busy with somebody.</summary>
    public void StopCharacterEmotion()
    {
        foreach (var character in mCharacters) character.StopEmotion();
    }

    public void ReStartCharacterEmotion()
    {
        foreach (var character in mCharacters) character.ReStartEmotion();
    }

    /// <summary>Gives those back to themselves whom an event has led.</summary>
    public void ResetEventWaitCharacter()
    {
        foreach (var character in mCharacters)
        {
            if (!character.GetEventWait()) continue;
            if (character.Get<EventCharacterController>() is { } guest)
            {
                guest.SetIsUpdate(false);
                guest.StopAction();
            }
            character.StopMoving();
            character.SetStateWait();
        }
    }

    /// <summary>Clears the town for a scene of its own, or fills it again.</summary>
    public void SetActiveAllCharacter(bool b)
    {
        foreach (var character in mCharacters)
        {
            character.ActiveMesh(b);
            if (!b) continue;
            if (character.Get<EventCharacterController>() is { } guest) guest.Enabled = false;
            character.StopMoving();
            character.SetStateWait();
        }
        SetupWorkingDwarf();
    }

    public void SetActiveCharacter(int character_id, bool b)
    {
        if (!mDictionaryCharacter.TryGetValue(character_id, out var character)) return;
        character.ActiveMesh(b);
        if (b) character.Get<EventCharacterController>()?.SetIsUpdate(false);
    }

    /// <summary>Everybody near a site sees its new building. Its people are glad, and all are about the player's home.</summary>
    public void SetStateSurprise(int building_anchor_id, Vector3 building_anchor_position)
    {
        var group = AnchorGroup.Nearest(mGroups, building_anchor_position, is_by_houses: true);
        int species = mPlayerData.GetBuildingParam(building_anchor_id).mCharacterSpeciesId;
        int home = CTownBuildingCategoryData.GetData((int)BUILDING_CATEGORY.MYHOME).mBuildingAnchorId;
        foreach (var character in mCharacters)
        {
            bool isOurs = CCharacterData.GetData(character.mCharacterId).mCharacterSpecies == species;
            character.SetStateSurprised(isOurs || building_anchor_id == home, group, building_anchor_position);
        }
    }

    /// <summary>Lets one merchant call out to who passes by. The next time it is another's turn.</summary>
    public void MerchantCharacterUpdate()
    {
        for (int i = 0; i < mCharacters.Count; i++)
        {
            var merchant = mCharacters[(mNextToLook + i) % mCharacters.Count];
            if (merchant.GetMoveType() != CHARACTER_MOVE_TYPE.MERCHANT || !merchant.CanRecommend) continue;
            if (NearestTo(merchant, MERCHANT_CHARACTER_RECOMMEND_DISTANCE, walks: true) is not { } passerBy) continue;
            merchant.SetStateRecommend(passerBy);
            mRecommendTime = 0;
            return;
        }
    }

    /// <summary>A place in a group to which nobody else is on the way, if chance finds one.</summary>
    internal Vector3? AnyPoint(AnchorGroup group, TownCharacterController walker)
    {
        Vector3? place = null;
        for (int tries = 0; tries < 4; tries++)
        {
            place = group.AnyPoint()?.Position;
            if (place is not { } point || !IsTaken(point, walker)) break;
        }
        return place;
    }

    internal AnchorGroup? NearestGroup(Vector3 place) => AnchorGroup.Nearest(mGroups, place);

    internal AnchorGroup? AnyGroupToVisit(bool is_stout) => AnchorGroup.AnyToVisit(mGroups, is_stout);

    /// <summary>The nearest shop whose window one can look into.</summary>
    internal Vector3? ShopNear(Vector3 place)
    {
        Vector3? nearest = null;
        float least = WINDOW_DISTANCE * WINDOW_DISTANCE;
        foreach (var shop in mShops)
        {
            float distance = Vector3.DistanceSquared(shop, place);
            if (distance < least) (nearest, least) = (shop, distance);
        }
        return nearest;
    }

    private bool IsTaken(Vector3 place, TownCharacterController walker)
    {
        foreach (var other in mCharacters)
        {
            if (ReferenceEquals(other, walker)) continue;
            if (Vector3.Distance(other.Destination, place) < (other.Radius + walker.Radius) * 1.5f) return true;
        }
        return false;
    }

    /// <summary>Lets nobody stand in or walk through another. Who walks makes way for who stands.</summary>
    private void KeepApart()
    {
        for (int i = 0; i < mCharacters.Count; i++)
        {
            var one = mCharacters[i];
            if (!one.IsUpdate) continue;
            for (int j = i + 1; j < mCharacters.Count; j++)
            {
                var other = mCharacters[j];
                var way = (other.Object.Position - one.Object.Position) with { Y = 0 };
                float reach = one.Radius + other.Radius, distance = way.LengthSquared();
                if (distance >= reach * reach || !other.IsUpdate) continue;
                distance = MathF.Sqrt(distance);
                way = (distance > 0.001f ? way / distance : Vector3.UnitX) * ((reach - distance) * 0.3f);
                if (one.IsWalking || !other.IsWalking) one.StepAside(-way);
                if (other.IsWalking || !one.IsWalking) other.StepAside(way);
            }
        }
    }

    private TownCharacterController? NearestTo(TownCharacterController character, float distance, bool walks)
    {
        TownCharacterController? nearest = null;
        float least = distance * character.Size;
        least *= least;
        foreach (var other in mCharacters)
        {
            if (ReferenceEquals(other, character) || (walks && !other.IsWalking) || !other.IsUpdate) continue;
            float away = Vector3.DistanceSquared(other.Object.Position, character.Object.Position);
            if (away < least) (nearest, least) = (other, away);
        }
        return nearest;
    }
}
