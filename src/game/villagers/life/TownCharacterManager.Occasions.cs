using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CTownBuildingCategoryData;

namespace Quorel;

/// <summary>What concerns all characters at once, and how they notice each other.</summary>
public sealed partial class TownCharacterManager
{
    private const float MERCHANT_CHARACTER_RECOMMEND_DISTANCE = 3;

    /// <summary>Seconds after which the merchants look out for passers-by again.</summary>
    private const float RECOMMEND_INTERVAL = 8;

    /// <summary>
    /// How far to the side, and how far before or behind, somebody of full size hides another. The camera looks along z from low
    /// down, so the second is much more.
    /// </summary>
    private const float COVER_WIDTH = 0.85f, COVER_DEPTH = 2.2f;

    /// <summary>Units a second at which two who hide each other shuffle apart.</summary>
    private const float SHUFFLE_SPEED = 0.5f;

    /// <summary>How near somebody must come to be looked at, or a shop's window.</summary>
    private const float GLANCE_DISTANCE = 1.1f, WINDOW_DISTANCE = 2.5f;

    /// <summary>How often a shaking must turn round before anybody minds, and for how many seconds nobody does then.</summary>
    private const int CHANGE_STATE_SHAKE_COUNT = 10, TIME_SHAKE_ENABLE = 30;

    /// <summary>Where the shops are that stand.</summary>
    private readonly List<Vector3> mShops = [];

    private readonly List<TownCharacterController> mCharacters = [];
    private float mRecommendTime, mTimeShakeEnable;
    private int mNextToLook, mShakeCount;
    private Vector2 mAcceleration;

    /// <summary>To be called once a frame.</summary>
    public void Update()
    {
        if (mCharacters.Count == 0) return;
        CollisionUpdate();
        mNextToLook = (mNextToLook + 1) % mCharacters.Count;
        var character = mCharacters[mNextToLook];
        character.Glance(NearestTo(character, GLANCE_DISTANCE));
        mRecommendTime += Clock.FrameTime;
        if (mRecommendTime < RECOMMEND_INTERVAL) return;
        mRecommendTime = 0;
        MerchantCharacterUpdate();
    }

    /// <summary>Called once a frame, it lets the town look up when it is shaken.</summary>
    public void ShakeUpdate()
    {
        if (mTimeShakeEnable > 0)
        {
            mTimeShakeEnable -= Clock.FrameTime;
            return;
        }
        bool isReversed = Vector2.Dot(mAcceleration, Input.Acceleration) < 0;
        mAcceleration = Input.Acceleration;
        if (isReversed && ++mShakeCount >= CHANGE_STATE_SHAKE_COUNT) SetStateTurnToCamera();
    }

    /// <summary>Everybody who isn't in a chat turns to the player.</summary>
    public void SetStateTurnToCamera()
    {
        mTimeShakeEnable = TIME_SHAKE_ENABLE;
        foreach (var character in mCharacters)
        {
            if (character.GetActionState() != TownCharacterController.ACTION_STATE.TALK) character.SetStateTurnToCamera();
        }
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

    /// <summary>Lets every merchant call out to who is near his stand; of several, to the one who came to the town last.</summary>
    public void MerchantCharacterUpdate()
    {
        foreach (var merchant in mCharacters)
        {
            if (merchant.GetMoveType() != CHARACTER_MOVE_TYPE.MERCHANT || !merchant.CanRecommend) continue;
            TownCharacterController? passerBy = null;
            foreach (var other in mCharacters)
            {
                if (!other.IsUpdate || other.GetMoveType() is CHARACTER_MOVE_TYPE.STAY or CHARACTER_MOVE_TYPE.MERCHANT) continue;
                if (Vector3.Distance(merchant.InitialPosition, other.Object.Position) < MERCHANT_CHARACTER_RECOMMEND_DISTANCE)
                    passerBy = other;
            }
            if (passerBy is not null) merchant.SetStateRecommend(passerBy);
        }
    }

    /// <summary>A place in a group to which nobody else is on the way, if chance finds one.</summary>
    internal Vector3? AnyPoint(AnchorGroup group, TownCharacterController walker)
    {
        Vector3? place = null;
        for (int tries = 0; tries < 8; tries++)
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

    /// <summary>Whether who stands so far from somebody hides him, or is hidden.</summary>
    private static bool Covers(TownCharacterController somebody, Vector3 way) =>
        Math.Abs(way.X) < COVER_WIDTH * somebody.Size && Math.Abs(way.Z) < COVER_DEPTH * somebody.Size;

    private bool IsTaken(Vector3 place, TownCharacterController? walker)
    {
        foreach (var other in mCharacters)
        {
            if (!ReferenceEquals(other, walker) && Covers(other, other.Destination - place)) return true;
        }
        return false;
    }

    /// <summary>Lets nobody stand in or walk through another. Who walks makes way for who stands; two who stand show both.</summary>
    private void CollisionUpdate()
    {
        for (int i = 0; i < mCharacters.Count; i++)
        {
            var one = mCharacters[i];
            if (!one.IsUpdate) continue;
            for (int j = i + 1; j < mCharacters.Count; j++)
            {
                var other = mCharacters[j];
                var way = (other.Object.Position - one.Object.Position) with { Y = 0 };
                if (!other.IsUpdate || !Covers(one, way)) continue;
                if (!one.IsWalking && !other.IsWalking)
                {
                    var aside = new Vector3(MathF.CopySign(SHUFFLE_SPEED * Clock.FrameTime, way.X), 0, 0);
                    one.StepAside(-aside);
                    other.StepAside(aside);
                }
                float reach = one.Radius + other.Radius, distance = way.LengthSquared();
                if (distance >= reach * reach) continue;
                distance = MathF.Sqrt(distance);
                way = (distance > 0.001f ? way / distance : Vector3.UnitX) * ((reach - distance) * 0.3f);
                if (one.IsWalking || !other.IsWalking) one.StepAside(-way);
                if (other.IsWalking || !one.IsWalking) other.StepAside(way);
            }
        }
    }

    private TownCharacterController? NearestTo(TownCharacterController character, float distance)
    {
        TownCharacterController? nearest = null;
        float least = distance * character.Size;
        least *= least;
        foreach (var other in mCharacters)
        {
            if (ReferenceEquals(other, character) || !other.IsUpdate) continue;
            float away = Vector3.DistanceSquared(other.Object.Position, character.Object.Position);
            if (away < least) (nearest, least) = (other, away);
        }
        return nearest;
    }
}
