namespace Quorel.Tests;

/// <summary>Names the errors that a test, or every test of a class, brings about on purpose, each by some of its words.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class, AllowMultiple = true)]
public class ProvokesAttribute(params string[] words) : Attribute
{
    public string[] Words => words;
}

/// <summary>For tests that bring only the rows and templates that they are about: the game misses the rest, and says so.</summary>
public sealed class WithoutContentAttribute() : ProvokesAttribute(
    "] not exist!", "登録されていないリソースを", "is not found!!!", " finds no ", " has no state ", " has no sprite ");
