namespace Quorel.Tests.Game;

/// <summary>Stands beside the running game and does what is typed as "!word" and Enter.</summary>
public abstract class WordStage : Component
{
    private string typed = "";

    // Before any field takes what is typed.
    protected internal override int Order => -10;

    protected abstract void Do(string word);

    protected void Listen()
    {
        if (typed.Length == 0 && !Input.Text.StartsWith('!')) return;
        typed += Input.Text;
        if (Input.IsPressed(Key.Enter))
        {
            string word = typed[1..];
            typed = "";
            Do(word);
        }
        Input.TakeKeys();
    }
}
