using System.Globalization;

namespace Quorel;

/// <summary>
/// The root of the running game. Once a frame it steps every service in an order that all rely on: input is read before the
/// scene that uses it, and what the scene asks for is heard and seen in the same frame.
/// </summary>
public sealed class GameMain : SingletonComponent<GameMain>
{
    /// <summary>The version that the title shows and the server compares.</summary>
    public const string VERSION = "1.0.0";

    /// <summary>The language of all texts, numbers and chapters, decided once by the player's record.</summary>
    public static BinaryDataSetter.LANGUAGE_TYPE LANGUAGE
    {
        get => BinaryDataSetter.Language;
        set
        {
            bool english = value == BinaryDataSetter.LANGUAGE_TYPE.EN;
            BinaryDataSetter.Language = value;
            Text.Language = english ? TextLanguage.English : TextLanguage.Japanese;
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(english ? "en-US" : "ja-JP");
        }
    }

    /// <summary>The scene's step comes before those of the components that it drives.</summary>
    protected override int Order => -2;

    protected override void OnStep()
    {
        // Up to the title the services wait for each other more than for time: several rounds share a frame.
        int round = 0;
        do StepServices();
        while (SceneStateManager.IsStarting && ++round < 8);
    }

    private static void StepServices()
    {
        TimeManager.Update();
        ResourceLoader.Update();
        FadeSystem.Update();
        InputManager.Update();
        SceneStateManager.Update();
        SoundResourceManager.Update();
        SoundManager.Update();
        EffectResourceManager.Update();
        EffectManager.Update();
        ActionManager.Update();
    }
}
