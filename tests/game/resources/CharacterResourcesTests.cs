/*
 * Loads real character resources from the packed sample content and checks how the current scene
 * decides their actions and their size. The constructor mounts the content and loads the tables,
 * and Dispose empties this shared state again for other tests.
 */
using static Quorel.DefineResource;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>What characters of the sample world bring along, and how large they are, from place to place.</summary>
[WithoutContent]
public sealed class CharacterResourcesTests : SceneTest
{
    private const int Hero = 1, Villager = 101;

    private readonly ResourceLoaderCharacter characters = ResourceLoader.ResourceLoaderCharacter;

    public CharacterResourcesTests()
    {
        Assets.Reset();
        Assets.Mount(WholeGame.Content);
        ResourceLoader.Initialize();
        BinaryDataSetter.LoadExceptText();
        // Loading only starts above; the tables can be set up once all of it has arrived.
        AwaitAll();
        BinaryDataSetter.SetupExceptText();
    }

    public override void Dispose()
    {
        SceneNumber.Set(SCENE.SET_UP);
        // The tables are static, so rows left in them would be seen by tests that fill in their
        // own.
        foreach (var file in TableFile.Data) file.Store.Clear();
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    [Provokes("キャラクター ID の指定が不正")]
    public void EachPlaceHasItsActionsAndItsSize()
    {
        SceneNumber.Set(SCENE.SET_UP_BUNDLE);
        var all = characters.GetCharacterActionPathByScene(Hero, RESOURCE_CATEGORY.COMMON);
        Assert.True(all.Count > 0 && all.Count % 4 == 0);
        SceneNumber.Set(SCENE.MYTOWN);
        var ofTown = characters.GetCharacterActionPathByScene(Villager, RESOURCE_CATEGORY.TEMP);
        Assert.InRange(ofTown.Count, 1, CCharacterActionEnum.Length);
        // Goes from path to number and back, which must lead to the same path.
        int number = characters.GetCharacterActionIndex(Villager, ofTown[0]!);
        Assert.Equal(ofTown[0], characters.GetCharacterActionPathByActionEnum(Villager, number, index: 3));

        characters.LoadCharacterResources(Villager, RESOURCE_CATEGORY.TEMP);
        AwaitAll();
        float ownSize = characters.GetCharacterModel(Villager)!.LocalScale.X;
        float ofMap = CMapCategoryData.GetData((int)CMapCategoryData.MAP_CATEGORY.MAP_TOWN).mCharacterScale / 100f;
        // The map's scale is a percentage: a model of size 1.5 at 80 becomes 1.5 * 0.8 = 1.2. The
        // title scene below leaves the size as it is.
        Assert.Equal(ownSize * ofMap, characters.InstantiateCharacterModel(Villager)!.LocalScale.X, 1e-5);
        SceneNumber.Set(SCENE.TITLE);
        Assert.Equal(ownSize, characters.InstantiateCharacterModel(Villager)!.LocalScale.X);
        // Only the villager's resources were loaded, so there is no model of the hero to copy.
        Assert.Null(characters.InstantiateCharacterModel(Hero));
    }

    private static void AwaitAll()
    {
        // Loading advances only through these two updates. The limit of 1000 rounds turns a load
        // that never ends into a failed check.
        for (int i = 0; i < 1000 && !ResourceLoader.IsEndAll(); i++)
        {
            ResourceLoader.Update();
            ActionManager.Update();
        }
        Assert.True(ResourceLoader.IsEndAll());
    }
}
