/*
 * Shows a villager in the viewer window, works its buttons by touch and compares the action that
 * the model plays with its idle one. Loading and setting the character each get game time before
 * the next step.
 */
namespace Quorel.Tests.Game;

/// <summary>The model of a villager, looked at from all sides.</summary>
public sealed class ModelViewerTests(CarpenterGame game) : IClassFixture<CarpenterGame>
{
    [Fact]
    public void OnlyATapBesideTheButtonsChangesWhatTheModelDoes()
    {
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.NPC_3DWATCH);
        game.Host.Run(0.5f);
        var viewer = UIManager.Open<UINpc3DWatchManager>()!;
        viewer.LoadWatchCharacter(101);
        game.Host.Run(1);
        viewer.SetWatchCharacter();
        game.Host.Run(0.5f);
        var model = Scene.Find("WatchObject")!;
        string idle = ResourceLoader.ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(101, 0, 0)!;

        foreach (string button in (string[])["Button_Explanation", "Button_Rotate_L", "Button_Rotate_R"])
        {
            game.Host.Tap(button);
            game.Host.Run(0.2f);
            Assert.True(model.Get<ActionController>()!.IsPlayingAction(idle), button);
        }
        game.Host.Hold("Button_Rotate_L", 0.5f);
        game.Host.Run(1);
        // Measured from 0 and not from where the model stood, so a turn left over from the taps
        // above would count too.
        Assert.InRange(Angles.Difference(0, model.LocalAngles.Y), 70, 95);

        game.Host.Tap(480, 200);
        game.Host.Run(0.2f);
        Assert.False(model.Get<ActionController>()!.IsPlayingAction(idle));
    }
}
