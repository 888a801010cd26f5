/*
 * Checks the actions that scripts queue for a character: turns, walks, circles, delays, and the
 * handles under which the manager keeps its characters. A test gives ActionData to AddAction and
 * steps the scene; GetActionCount falls as actions finish, and position and heading are compared
 * afterwards. The constructor has to fill the tables and finish loading the model before it adds
 * character 101, whose controller is the one most tests drive.
 */
using Quorel.Tests.Engine;
using static Quorel.EventActor.ActionData;

namespace Quorel.Tests.Game;

/// <summary>What scripts make characters do, frame by frame.</summary>
public sealed class EventActorTests : PlayerTest
{
    /// <summary>
    /// Seconds per frame, used to turn counted frames into a duration.
    /// </summary>
    private const float Frame = 1 / 30f;

    private readonly EventCharacterController who;
    private readonly EventCharacterManager manager;

    public EventActorTests()
    {
        Rows(
            new CCharacterData.SCharacterData { mCHARACTER_ID = 101, mModelResourceId = 1 },
            new() { mCHARACTER_ID = 102, mModelResourceId = 1 });
        Rows(new CCommonModelResourceData.SCommonModelResourceData
        {
            mCOMMON_MODEL_RESOURCE_ID = 1, mResourcePath = "somebody",
            mCharacterActionIndex = -1, mMonsterActionIndex = -1, mFieldTreeActionIndex = -1,
        });
        Rows(
            new CMapData.SMapData { mMAP_ID = 0, mCategory = 0 }, new() { mMAP_ID = 1, mCategory = 1 });
        // The scales are percentages applied to the template's own scale of 2: category 0 gives 2
        // * 0.8 = 1.6 and category 1 gives 2.
        Rows(
            new CMapCategoryData.SMapCategoryData { mMAP_CATEGORY = 0, mCharacterScale = 80 },
            new() { mMAP_CATEGORY = 1, mCharacterScale = 100 });
        Assets.Mount(new MemorySource().Add(AssetKind.Template, "somebody", """
            <object name="Somebody" scale="2"><object name="msh"/><object name="Reference"/></object>
            """));
        ResourceLoader.Initialize();
        // Loading advances only through Update, so it is pumped until all is done; the character
        // added next is built from this model.
        ResourceLoader.Load("somebody");
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        manager = SceneObject.Create("EventCharacterManager").Add<EventCharacterManager>();
        manager.AddCharacter(101, -1);
        who = manager.GetController(101)!;
    }

    /// <summary>From one heading toward another: the sense of the turn, and the angle that the character really turns by.</summary>
    [Theory]
    [InlineData(350, 10, 0, 20)]
    [InlineData(10, 350, 0, -20)]
    [InlineData(10, 350, 1, 340)]
    [InlineData(350, 10, 2, -340)]
    [InlineData(30, 90, 3, 90)]
    [InlineData(350, 10, -1, -340)]
    public void TurnsTheRightWay(float from, float to, int sense, float by)
    {
        // Sense 0 takes the short way (350 to 10 is +20), 1 only goes up (10 to 350 is +340) and 2
        // only goes down (350 to 10 is -340), as -1 does here. Sense 3 reads the direction as an
        // amount, so 30 with 90 turns by 90 and ends at 120.
        who.SetAngle(from);
        who.AddAction(new() { type = TYPE.TURN_DIRECTION, direction = to, rotDir = sense, speed = 30, actionId = -1 });
        int frames = 0;
        float turned = 0, last = from;
        // At 30 degrees a second a frame turns by one degree, so the longest case needs about 340
        // frames; the bound of 1000 only stops a turn that doesn't end.
        while (who.GetActionCount() > 0 && frames++ < 1000)
        {
            Step();
            // The small steps are added up because the final heading can't tell +20 from -340.
            turned += Angles.Difference(last, who.GetRotation().Y);
            last = who.GetRotation().Y;
        }
        Assert.Equal(by, turned, 0.1f);
        Assert.Equal(MathF.Abs(by) / 30, frames * Frame, 0.2f);
    }

    /// <summary>Where somebody comes to who stands at (1, 0, 1) and looks toward +x.</summary>
    [Theory]
    [InlineData(TYPE.MOVE_LOCATION, 3, 0)]
    [InlineData(TYPE.MOVE_RELATIVE, 4, 1)]
    [InlineData(TYPE.MOVE_DIRECTION, 1, -1)]
    [InlineData(TYPE.MOVE_ORIENTATION, -1, 1)]
    [InlineData(TYPE.MOVE_CHARACTER_DISTANCE, 3, 1)]
    [InlineData(TYPE.MOVE_TO_CHARA, 1, 3)]
    [InlineData(TYPE.MOVE_CIRCLE, 3, 2)]
    public void WalksToTheRightPlace(TYPE type, float x, float z)
    {
        manager.AddCharacter(102, -1);
        manager.GetController(102)!.SetPosition(1, 0, 9);
        who.SetPosition(1, 0, 1);
        who.SetAngle(90);
        // Round a circle, the place is the middle and the heading the angle: from (1, 1) half round (2, 1.5).
        var place = type == TYPE.MOVE_CIRCLE ? new Vector3(2, 0, 1.5f) : new(3, 0, 0);
        float speed = type == TYPE.MOVE_CIRCLE ? 90 : 1;
        // From (1, 1), facing +x: the location is taken as it is; the relative move adds (3, 0)
        // and gives (4, 1); direction 180 is absolute and leads two units toward -z; orientation
        // 180 is added to the heading of 90 and leads toward -x; the plain distance goes two units
        // ahead; and the walk to character 102 goes two units toward z 9, ending at z 3.
        who.AddAction(new()
        {
            type = type, targetposition = place, direction = 180, distance = 2, targetCharaIndex = 102, speed = speed, actionId = -1,
        });
        // After one second nobody has arrived, as the shortest way takes two. After four seconds
        // all have, the longest being three units at speed 1.
        Step(30);
        Assert.Equal(1, who.GetActionCount());
        Step(90);
        Assert.Equal(0, who.GetActionCount());
        Assert.True(Vector3.Distance(new(x, 0, z), who.GetPosition()) < 1e-4f, who.GetPosition().ToString());
        Assert.Equal(who.GetPosition(), who.Object.Position);
    }

    /// <summary>Scripts wait for every action, so each must come to an end, whatever it was given.</summary>
    [Theory]
    [InlineData(TYPE.MOVE_LOCATION, 0)]
    [InlineData(TYPE.MOVE_LOCATION, 1)]
    [InlineData(TYPE.MOVE_CIRCLE, 0)]
    [InlineData(TYPE.TURN_ANGLE, -5)]
    [InlineData(TYPE.ROTATE_XYZ, 0)]
    [InlineData(TYPE.ROTATE_XYZ_ATTIME, 0)]
    [InlineData(TYPE.FADE_CHARACTER, 0)]
    [InlineData(TYPE.TURN_TO_CHARA, 9)]
    [InlineData((TYPE)77, 1)]
    [Provokes("[GetController] 999")]
    public void EverythingEnds(TYPE type, float speed)
    {
        // The values are hostile on purpose: no speed or a negative one, a type that doesn't
        // exist, and a target character 999 that nobody added. Two seconds must be enough for the
        // queue to empty.
        who.AddAction(new() { type = type, speed = speed, targetCharaIndex = 999, actionId = -1 });
        Step(60);
        Assert.Equal(0, who.GetActionCount());
        // One infinite or undefined component spoils the whole sum, so a single check covers
        // position and rotation.
        Assert.True(float.IsFinite(who.Object.Position.Length() + who.GetRotation().Length()));
    }

    [Fact]
    public void AnEndlessRoundStopsWhereItIsTold()
    {
        who.SetPosition(0, 0, 1);
        who.AddAction(new() { type = TYPE.MOVE_CIRCLE, direction = 1, speed = 90, actionId = -1 });
        // The circle runs round the origin at 3 degrees a frame, so 52 frames bring it to about
        // 156 degrees. From there it needs about 68 frames to the start and 30 more to 90 degrees,
        // some 98 in all: still busy after 90, finished after 110.
        Step(32 + 20);
        who.EndMoveCircle(90);
        // It is past that already, and goes on to the start first.
        Step(90);
        Assert.Equal(1, who.GetActionCount());
        Step(20);
        Assert.Equal(0, who.GetActionCount());
        Assert.True(Vector3.Distance(new(1, 0, 0), who.GetPosition()) < 1e-4f, who.GetPosition().ToString());
    }

    [Fact]
    public void DelaysCountFromTheEndOfWhatWasBefore()
    {
        who.AddAction(new() { type = TYPE.MOVE_LOCATION, targetposition = new(1, 0, 0), speed = 1, delay = 0.5f, actionId = -1 });
        who.AddAction(new() { type = TYPE.MOVE_LOCATION, targetposition = new(9, 0, 0), speed = 1, actionId = -1 });
        who.AddAction(new() { type = TYPE.MOVE_LOCATION, targetposition = new(1, 0, 1), speed = 1, delay = 1, actionId = -1 });
        // The first delay lasts 15 frames and the walk of one unit 30, so at frame 50 the first
        // action is done and the second is under way. Skipping that one starts the third's delay
        // of 30 frames, and 28 frames later nothing has moved. Had the delay counted from
        // AddAction, it would have been over long before.
        Step(14);
        Assert.Equal(0, who.GetPosition().X);
        Step(36);
        Assert.Equal(2, who.GetActionCount());
        who.SkipAction();
        var place = who.GetPosition();
        Step(28);
        Assert.Equal((1, place), (who.GetActionCount(), who.GetPosition()));
        who.ClearAction();
        Step(30);
        Assert.Equal((0, place), (who.GetActionCount(), who.GetPosition()));
    }

    [Fact]
    [Provokes("[GetController] 101")]
    public void HandlesTellApartWhoSharesAName()
    {
        // The constructor's character has handle 0, so these two get 1 and 2. A search by
        // character id finds the lowest handle first, and moves on to 1 once 0 is deleted.
        Assert.Equal([1, 2], [manager.AddCharacter(101, 0), manager.AddCharacter(102, 0)]);
        Assert.Equal(0, manager.GetIndexByCharacterId(101));
        manager.DeleteCharacterForHandle(0);
        Assert.Equal(1, manager.GetIndexByCharacterId(101));
        Assert.Equal("Character_01", manager.GetController(101)!.Object.Name);
        Assert.Equal(new(1.6f), manager.GetController(101)!.Object.LocalScale);
        manager.SetCharacterScaleByChangeBg(1);
        Assert.Equal(new(2), manager.GetController(101)!.Object.LocalScale);
        manager.AddCharacter(101, 0);
        // Deleting by id removes both holders of 101, handles 1 and 3. Handles aren't used again,
        // so the next one is 4.
        manager.DeleteCharacter(101);
        Assert.Null(manager.GetController(101));
        Assert.Equal(4, manager.AddCharacter(101, 0));
    }

    private static void Step(int frames = 1)
    {
        Frames(frames);
    }
}
