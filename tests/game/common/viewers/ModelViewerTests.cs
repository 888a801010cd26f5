/*
 * Checks the window that shows a villager's model: turning, changing its action, zooming, and the
 * layer on which its effects are drawn. Both tests follow the same order: load the window, open
 * it, ask for a character, let the game run while the model loads, and only then call
 * SetWatchCharacter, which puts the model into the scene as "WatchObject". The game is shared by
 * the class, so a changed table row has to be put back.
 */
namespace Quorel.Tests.Game;

/// <summary>The model of a villager, looked at from all sides.</summary>
public sealed class ModelViewerTests(CarpenterGame game) : IClassFixture<CarpenterGame>
{
    [Fact]
    public void ButtonsTurnItATapBesideThemChangesWhatItDoesAndTheWheelEnlargesIt()
    {
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.NPC_3DWATCH);
        game.Host.Run(0.5f);
        var viewer = UIManager.Open<UINpc3DWatchManager>()!;
        viewer.LoadWatchCharacter(110);
        game.Host.Run(1);
        viewer.SetWatchCharacter();
        game.Host.Run(0.5f);
        var model = Scene.Find("WatchObject")!;
        // Puddle's bubbles are seen by the camera that sees him.
        var bubbles = model.GetBelow<ParticleSystem>()!;
        Assert.Equal(("UI_CANVAS_03_EFFECT", model.Layer), (bubbles.SortingLayer, bubbles.Object.Layer));
        string idle = ResourceLoader.ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(110, 0, 0)!;

        // Taps on the buttons must not count as taps on the model: the idle action goes on after
        // each of them, while the later tap on a free spot ends it.
        foreach (string button in (string[])["Button_Explanation", "Button_Rotate_L", "Button_Rotate_R"])
        {
            game.Host.Tap(button);
            game.Host.Run(0.2f);
            Assert.True(model.Get<ActionController>()!.IsPlayingAction(idle), button);
        }
        game.Host.Hold("Button_Rotate_L", 0.5f);
        game.Host.Run(1);
        // The difference from 0 carries a sign, so a turn the wrong way fails as well as one that
        // is too short.
        Assert.InRange(Angles.Difference(0, model.LocalAngles.Y), 70, 95);

        game.Host.Tap(480, 200);
        game.Host.Run(0.2f);
        Assert.False(model.Get<ActionController>()!.IsPlayingAction(idle));

        // A fifth of a notch parts the fingers by twenty pixels.
        var camera = Scene.Find("Villager_Camera")!.GetBelow<Camera>()!;
        float size = camera.OrthographicSize;
        Devices.TurnWheel(new(0, 0.2f), new(Screen.Width / 2, Screen.Height / 2));
        game.Host.Run(1);
        Assert.Equal(size - 0.2f, camera.OrthographicSize, 0.02f);
    }

    [Fact]
    public void AnEffectThatTheModelsRowNamesIsDrawnAmongTheWindowsWhereverItsNodeHangs()
    {
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.NPC_3DWATCH);
        game.Host.Run(0.5f);
        var viewer = UIManager.Open<UINpc3DWatchManager>()!;
        viewer.LoadWatchCharacter(102);
        game.Host.Run(1);
        // The template itself is altered, and before SetWatchCharacter, so that the model shown
        // already has its node outside "Reference".
        var template = ResourceLoader.ResourceLoaderCharacter.GetCharacterModel(102)!;
        // Whatever hangs below "Reference" is sorted anyway.
        template.Find("Reference/EP_04")!.SetParent(template);
        SceneObject.Create("Glow", template.Find("EP_04")).Add<ParticleSystem>();
        var row = CCommonModelResourceData.GetData(CCharacterData.GetData(102).mModelResourceId);
        var rows = TableStore.Of(row.GetType()).Rows;
        // Point 4 stands for the node "EP_04". The changed row is needed only while
        // SetWatchCharacter reads it, and the old one goes back straight after.
        rows[row.mCOMMON_MODEL_RESOURCE_ID] = row with { mLoopEffectId2 = 0, mLoopEffectPoint2 = 4 };
        viewer.SetWatchCharacter();
        rows[row.mCOMMON_MODEL_RESOURCE_ID] = row;
        game.Host.Run(0.1f);

        Assert.Equal("UI_CANVAS_03_EFFECT", Scene.Find("WatchObject")!.Get<ParticleSystem>("EP_04/Glow")!.SortingLayer);
    }
}
