using System.Collections;

namespace Quorel.Gallery;

/// <summary>Somebody of the toy world, who answers a touch with a movement and a few words.</summary>
public sealed class Actor : Component
{
    private const float AnswerInSeconds = 2;

    /// <summary>The model that moves.</summary>
    public SceneObject? Figure;

    /// <summary>The clips that it plays by itself and when touched.</summary>
    public string Idle = "idle", Touched = "wave";

    public string Jp = "", En = "";

    private Routine? answer;

    public string Words => Text.Language == TextLanguage.Japanese ? Jp : En;

    /// <summary>Whether it is busy with an answer.</summary>
    public bool IsAnswering => answer is { IsDone: false };

    public void Play(string clip) => Figure?.Get<ClipPlayer>()?.CrossFade(clip);

    public void Touch()
    {
        answer?.Stop();
        answer = StartRoutine(Answer());
    }

    protected override void OnStart() => Play(Idle);

    private IEnumerator Answer()
    {
        Play(Touched);
        if (Words.Length > 0) Scene.Get<Balloon>()?.Say(this);
        yield return Wait.Seconds(AnswerInSeconds);
        Play(Idle);
    }
}
