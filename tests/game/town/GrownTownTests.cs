/*
 * Checks a fully built town and a furnished home in one shared, settled game. Enter moves between
 * scenes, and a scene is built anew only when the player comes from another one. The tests
 * therefore go through the world or the home before they look at the town.
 */
using static Quorel.CQuestEnum;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>The rules that only a town with all its houses meets, in the sample world.</summary>
public sealed class GrownTownTests(SettledGame<ShowpieceStage> game) : IClassFixture<SettledGame<ShowpieceStage>>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static TownCharacterManager People => Scene.Find("MyTownManager")!.Get<MyTownManager>()!.GetTownCharacterManager();

    [Fact]
    public void WhoStaysAtHomeInAFullTownComesOutWithAQuest()
    {
        Enter(SCENE.WORLD);
        Enter(SCENE.MYTOWN);
        Assert.All(Enumerable.Range(201, 5), static keeper => Assert.NotNull(People.GetAnchorSceneObject(keeper)));
        // Of the villagers 102 to 112, those without an object in the scene. First throws if none
        // of them offers a quest, so the test can't pass without a case.
        var atHome = Enumerable.Range(102, 11).Where(static id => People.GetAnchorSceneObject(id) is null).ToList();
        var quest = CQuestData.mQuestDataStructDic.Values.First(row => atHome.Contains(row.mOffererID));

        Player.SetQuestStatusById(quest.mQUEST_ID, QUEST_STATUS.QUEST_ENABLE);
        Enter(SCENE.WORLD);
        Enter(SCENE.MYTOWN);

        Assert.True(People.GetAnchorSceneObject(quest.mOffererID)?.Get<TownCharacterController>()!.mIsTrouble);
    }

    [Fact]
    public void TheFarmAnswersBesideTheScarecrowsNeck()
    {
        Enter(SCENE.MYHOME);
        Enter(SCENE.MYTOWN);
        var farm = Scene.Find("farm")!;
        // A point in the farm's own space, turned into world space. The ray starts 2 above it and
        // 4 along z and must still meet the farm there.
        var gap = farm.ToWorld(new(0.5f, 0.57f, -0.5f));
        var eye = gap + new Vector3(0, 2, 4);

        Assert.True(Rays.Cast(eye, gap - eye, out var hit));
        Assert.Equal(TownObjectData.OBJECT_SPECIES.FARM, hit.Object.Get<TownObjectData>()?.mObjectSpecies);
    }

    [Fact]
    public void TheTowerIsHeardNearTheGreenOnlyAndNotIndoors()
    {
        Enter(SCENE.MYHOME);
        Assert.Null(Tower());
        Enter(SCENE.MYTOWN);
        float near = Tower()!.Volume;
        game.Play("drag 100,260 860,260 0.4  wait 0.6  drag 100,260 860,260 0.4  wait 1");
        // A tower that had fallen silent would give null and fail here, so it must be quieter yet
        // still playing.
        Assert.True(Tower()!.Volume < near * 0.6f, $"{Tower()!.Volume} at the farm, {near} on the green.");

        // Follows the data from the furniture to its gimmick and sound, and finds the playing
        // source by the name of its clip; null means that it isn't heard.
        static SoundSource? Tower()
        {
            var gimmick = CLayoutObjectGimmickData.GetData(CLayoutObjectData.GetData(ShowpieceStage.Tower).mGimmickId);
            string? sound = CSoundSeResourceData.GetData(gimmick.mSoundSeId).mResourcePath;
            return Scene.Find("SoundManager")!.GetAllBelow<SoundSource>().FirstOrDefault(s =>
                s.IsPlaying && s.Clip?.Name == Path.GetFileName(sound));
        }
    }

    [Fact]
    public void TheTrainRunsThroughTheTunnelAndTheDoorwayStaysFree()
    {
        Enter(SCENE.MYHOME);
        var (train, tunnel) = (Scene.Find("train")!, Scene.Find("tunnel")!);
        // Notes on which side the train starts. From the left the sign is -1, so a train 1.5 to
        // the right gives -1.5, which counts as through.
        float side = MathF.Sign(train.Position.X - tunnel.Position.X);
        Assert.True(game.Host.RunUntil(() => (train.Position.X - tunnel.Position.X) * side < -1, limit: 10));

        var room = Scene.Find("LayoutObjectPlacement")!.Get<LayoutObjectPlacement>()!;
        // Cells of this row that count as floor though GetFloor gives nothing for them: just the
        // four of the doorway.
        Assert.Equal([48, 49, 50, 51], Enumerable.Range(41, 18).Where(x => room.GetFloor(x, 58) is null && room.IsFloorAny(x, 58)));
    }

    private void Enter(SCENE scene)
    {
        if (SceneStateManager.GetSceneLevel() != scene) SceneStateManager.ChangeScene(scene);
        game.Play($"wait scene {scene}  wait 1");
    }
}
