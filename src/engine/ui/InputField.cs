namespace Quorel.Engine;

/// <summary>Which characters a field takes from the player; what stands there already is never checked.</summary>
public enum InputKind { Any, LettersAndDigits, Integer }

/// <summary>
/// A line of text that the player edits in place: a tap begins it, Enter or a tap elsewhere ends it, Escape brings back what was
/// there. The label always holds the whole text.
/// </summary>
public sealed class InputField : Control, IPointerClick
{
    /// <summary>Shows the text; while there is none here, the display stays as it is.</summary>
    public Text? Label;

    /// <summary>Shown while the text is empty.</summary>
    public SceneObject? Hint;

    /// <summary>Most characters that may be typed; 0 for no limit.</summary>
    public int CharacterLimit;

    public InputKind Kind;

    private readonly TextEditing editing = new();
    private string value = "", before = "";
    private Image? caret, chosen;
    private float labelStart;

    /// <summary>Hears of every change that the player makes.</summary>
    public Action<string>? Edited { get; set; }

    /// <summary>Hears the final text when the player has finished.</summary>
    public Action<string>? Ended { get; set; }

    [Authored]
    public string Value
    {
        get => value;
        set
        {
            this.value = value ?? "";
            if (IsEditing) editing.Text = this.value;
            Show();
        }
    }

    public bool IsEditing { get; private set; }

    // Before the game's own step, which takes Escape for the way back.
    protected internal override int Order => -3;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsUsable) return;
        if (!IsEditing) Begin();
        if (Label.Exists() && Matrix3x2.Invert(Flat.PlaceOf(Label.Object), out var toLocal))
        {
            editing.PlaceCaret(Label.PlaceAt(Vector2.Transform(pointer.WorldPosition, toLocal).X - Label.Rect.Min.X));
        }
        Show();
    }

    /// <summary>Begins to edit, as a tap does.</summary>
    /// <param name="choosesAll">Whether the first key replaces the text.</param>
    public void Begin(bool choosesAll = false)
    {
        IsEditing = true;
        before = value;
        editing.Text = value;
        editing.Limit = CharacterLimit;
        if (choosesAll) editing.PlaceCaret(0);
        editing.PlaceCaret(value.Length, selects: choosesAll);
        if (Label.Exists()) labelStart = Label.Rect.AnchoredPosition.X;
        Show();
    }

    /// <summary>Ends editing and tells of it.</summary>
    public void End()
    {
        if (!IsEditing) return;
        IsEditing = false;
        Input.TextArea = null;
        if (Label.Exists()) Label.Rect.AnchoredPosition = new(labelStart, Label.Rect.AnchoredPosition.Y);
        Show();
        Ended?.Invoke(value);
    }

    protected internal override void OnCreated() => Show();

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        End();
    }

    protected internal override void OnStep()
    {
        if (!IsEditing || ScreenKeyboard.IsOpen) return;
        if (!IsUsable || IsTouchedElsewhere())
        {
            End();
            return;
        }
        TellPlace();
        TakeKeys();
        if (IsEditing) Show();
    }

    private void TakeKeys()
    {
        bool isEnd = Input.IsPressed(Key.Enter);
        if (Input.IsPressed(Key.Escape))
        {
            editing.Text = before;
            isEnd = true;
        }
        editing.Kind = Kind;
        editing.Take();
        Input.TakeKeys();
        if (editing.Text != value)
        {
            value = editing.Text;
            Edited?.Invoke(value);
        }
        if (isEnd) End();
    }

    private bool IsTouchedElsewhere()
    {
        foreach (var touch in Input.Touches)
        {
            if (touch is { Phase: TouchPhase.Began, IsWheel: false }
                && PointerEvents.Hit(touch.Position)?.IsWithin(Object) != true) return true;
        }
        return false;
    }

    /// <summary>Tells input methods where to open their lists.</summary>
    private void TellPlace()
    {
        if (Object.GetAbove<Canvas>() is not { } canvas) return;
        var rect = Object.AddRect();
        Vector2 min = ToCanvas(rect.Min), max = ToCanvas(rect.Max);
        Input.TextArea = (canvas.CanvasToScreen(min), canvas.CanvasToScreen(max));
        Vector2 ToCanvas(Vector2 point) => Flat.Of(canvas.Object.ToLocal(Object.ToWorld(new(point, 0))));
    }

    private void Show()
    {
        string composed = IsEditing ? Input.Composition : "";
        if (Hint.Exists()) Hint.IsActive = value.Length == 0 && composed.Length == 0;
        if (!Label.Exists()) return;
        Label.Tags = Label.Wraps = false;
        Label.Value = composed.Length == 0 ? value : value.Insert(editing.Caret, composed);
        if (IsEditing) ShowCaret(composed.Length);
        else if (caret.Exists() && chosen.Exists()) caret.Enabled = chosen.Enabled = false;
    }

    private void ShowCaret(int composed)
    {
        var label = Label!;
        if (!caret.Exists() || !chosen.Exists())
        {
            chosen = AddMark("Chosen", Palette.Get("honey").WithAlpha(0.5f));
            caret = AddMark("Caret", Palette.Get("coral"));
        }
        float at = label.CaretAt(editing.Caret + composed);
        float from = label.CaretAt(composed > 0 ? editing.Caret : editing.Anchor);
        float height = label.Size * 1.2f, middle = label.Rect.Centre.Y;
        Place(caret, at, 2, middle, height);
        // What is still being composed is underlined.
        float chosenY = composed > 0 ? middle - height / 2 : middle, chosenHeight = composed > 0 ? 2 : height;
        Place(chosen, Math.Min(at, from), MathF.Abs(at - from), chosenY, chosenHeight);
        caret.Enabled = Clock.Frame / 15 % 2 == 0 || Input.Text.Length > 0;
        chosen.Enabled = at != from;
        Reveal(label, at);

        void Place(Image mark, float x, float width, float y, float size)
        {
            mark.Rect.Size = new(width, size);
            mark.Object.LocalPosition = new(label.Rect.Min.X + x, y, 0);
        }
    }

    private Image AddMark(string name, Colour colour)
    {
        var mark = SceneObject.Create(name, Label!.Object).Add<Image>();
        mark.Rect.Pivot = new(0, 0.5f);
        mark.Colour = colour;
        mark.CatchesPointers = false;
        return mark;
    }

    /// <summary>Shifts a text that is longer than the field so that the caret stays in view.</summary>
    private void Reveal(Text label, float caretAt)
    {
        float room = label.Rect.Size.X, shift = label.Rect.AnchoredPosition.X - labelStart;
        if (caretAt + shift > room) shift = room - caretAt;
        else if (caretAt + shift < 0) shift = -caretAt;
        if (label.Measure().X <= room) shift = 0;
        label.Rect.AnchoredPosition = new(labelStart + shift, label.Rect.AnchoredPosition.Y);
    }
}
