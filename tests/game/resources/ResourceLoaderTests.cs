/*
 * Checks the resource loader and the sound manager on assets held in memory. Load only queues a
 * request; AwaitAll calls Update until all have ended, and Leave stands for one change of scene.
 * Loaders, scene number and language are static, so the constructor sets them up for each test and
 * Dispose puts back those that others would notice.
 */
using Quorel.Tests.Engine;
using static Quorel.DefineResource.RESOURCE_CATEGORY;
using static Quorel.ResourceLoader;

namespace Quorel.Tests.Game;

/// <summary>How long resources stay, and in which language templates come.</summary>
[WithoutContent]
public sealed class ResourceLoaderTests : SceneTest
{
    public ResourceLoaderTests()
    {
        Assets.Reset();
        Assets.Mount(new MemorySource()
            .Add(AssetKind.Text, "a", "a").Add(AssetKind.Text, "b", "b").Add(AssetKind.Text, "c", "c")
            .Add(AssetKind.Sound, "Sound/pop", 1).Add(AssetKind.Sound, "Sound/pop_2", 1)
            .Add(AssetKind.Template, "Prefabs/UI/Common/Bar", "<object name='日'/>")
            .Add(AssetKind.Template, "Prefabs/UI/Common/Bar_en", "<object name='en'/>")
            .AddSheet("icons", "egg", "fish"));
        ResourceLoader.Initialize();
        SoundResourceManager.Initialize();
        EffectResourceManager.Initialize();
        SceneNumber.Set(DefineScene.SCENE.TITLE);
    }

    public override void Dispose()
    {
        SceneNumber.Set(DefineScene.SCENE.SET_UP);
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    public void WhatBelongsToASceneSurvivesOneChangeUnlessTheNextSceneWantsItToo()
    {
        Load("a");
        Load("b");
        Load("c", COMMON);
        // pop_2 is loaded before pop, whose name is the beginning of its own, so the release of
        // pop further down would show if names were matched by prefix.
        SoundResourceManager.Load("Sound/pop_2");
        SoundResourceManager.Load("Sound/pop");
        AwaitAll();
        Leave();
        // Asking again after the change keeps b, under its new category. Asking for c as TEMP does
        // not take away the longer stay that COMMON gave it.
        Load("b", EVENT);
        Load("c", TEMP);
        Assert.Equal(REGIST_STATE.COMPLETE, GetLoadState("a"));
        SoundResourceManager.Release(SoundResourceManager.GetAudioClip("Sound/pop")!);
        Assert.Equal((REGIST_STATE.NOT_EXIST, REGIST_STATE.COMPLETE), (GetLoadState("Sound/pop"), GetLoadState("Sound/pop_2")));
        // With the first change that makes four, and a, which nobody asked for again, is gone as
        // is pop_2.
        for (int i = 0; i < 3; i++) Leave();
        Assert.Equal([null, "b", "c"], ((string[])["a", "b", "c"]).Select(static p => GetDataAsTextAsset(p)?.Text));
        Assert.Equal(REGIST_STATE.NOT_EXIST, GetLoadState("Sound/pop_2"));
    }

    [Fact]
    [Provokes("Path が入力されていません")]
    public void WhatIsMissingEndsTheWaitingToo()
    {
        Load("nowhere");
        Load("");
        Load("icons", is_atlas: true);
        // Nothing ends within Load itself, not even a path that cannot be found.
        Assert.False(IsEndAll());
        AwaitAll();
        Assert.Equal((REGIST_STATE.FILE_NOT_FOUND, true), (GetLoadState("nowhere"), IsLoadEnd("nowhere")));
        Assert.Null(GetData("nowhere"));
        Assert.Equal(("egg", 2), (GetDataAsSprite("icons")!.Name, GetDataAtlas("icons")!.Length));
    }

    [Theory]
    [InlineData(DefineScene.SCENE.SET_UP, BinaryDataSetter.LANGUAGE_TYPE.EN, "en")]
    [InlineData(DefineScene.SCENE.SET_UP, BinaryDataSetter.LANGUAGE_TYPE.JP, "日")]
    [InlineData(DefineScene.SCENE.TITLE, BinaryDataSetter.LANGUAGE_TYPE.EN, "en")]
    [InlineData(DefineScene.SCENE.TITLE, BinaryDataSetter.LANGUAGE_TYPE.JP, "日")]
    public void PlayersGetTheTemplateOfTheirLanguageAlsoIfItWasAskedForBeforeItWasKnown(
        DefineScene.SCENE scene, BinaryDataSetter.LANGUAGE_TYPE language, string name)
    {
        SceneNumber.Set(scene);
        // In SET_UP the language is still JP while the template loads and changes only afterwards,
        // so the choice between Bar and Bar_en has to follow the language at the time of
        // GetDataAsSceneObject.
        if (scene != DefineScene.SCENE.SET_UP) GameMain.LANGUAGE = language;
        Load("Prefabs/UI/Common/Bar");
        AwaitAll();
        GameMain.LANGUAGE = language;
        Assert.Equal(name, GetDataAsSceneObject("Prefabs/UI/Common/Bar")!.Name);
    }

    private static void Leave()
    {
        CheckOldTempResource();
        ReleaseByCategory(TEMP_RELEASE);
    }

    private static void AwaitAll()
    {
        // The limit of 100 turns a request that never ends into a failed assertion instead of a
        // hang.
        for (int i = 0; i < 100 && !IsEndAll(); i++) ResourceLoader.Update();
        Assert.True(IsEndAll());
    }
}
