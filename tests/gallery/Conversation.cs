namespace Quorel.Gallery;

/// <summary>
/// Somebody says one thing after another, letter by letter. A touch shows the whole sentence at once, or goes on to the next
/// one; the last one stays until the player has chosen an answer.
/// </summary>
public sealed class Conversation : Component, IPointerClick
{
    private const float LettersASecond = 30;

    public Text? Text;
    public Actor? Speaker;

    /// <summary>Shown when a sentence is complete, and when an answer is due.</summary>
    public SceneObject? Next, Answers;

    public string[] Jp = [], En = [];

    private int sentence;
    private float letters;
    private bool isTold;

    private string[] Sentences => Engine.Text.Language == TextLanguage.Japanese ? Jp : En;

    private bool IsComplete => letters >= Text!.LetterCount;

    private bool IsLast => sentence == Sentences.Length - 1;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsComplete) letters = Text!.LetterCount;
        else if (!IsLast) Begin(sentence + 1);
    }

    protected override void OnEnabled() => Begin(0);

    protected override void OnStep()
    {
        if (Text!.Value != Sentences[sentence]) Begin(sentence);
        if (isTold) return;
        letters += LettersASecond * Clock.FrameTime;
        isTold = IsComplete;
        Text.ShownLetters = isTold ? -1 : (int)letters;
        if (!isTold) return;
        Speaker!.Play(Speaker.Idle);
        Next!.IsActive = !IsLast;
        Answers!.IsActive = IsLast;
    }

    private void Begin(int number)
    {
        sentence = number;
        letters = 0;
        isTold = false;
        Text!.Value = Sentences[number];
        Text.ShownLetters = 0;
        Next!.IsActive = Answers!.IsActive = false;
        Speaker!.Play("talk");
    }
}
