namespace Quorel.Content;

/// <summary>A function of a script, ready to be written.</summary>
/// <param name="Name">The file that its lines are in.</param>
/// <param name="Stack">How many values it piles up at most, those of the functions that it calls included.</param>
/// <param name="Levels">How deep functions call each other, itself included.</param>
internal sealed record CompiledFunction(string Name, FType Type, int Arguments, FunctionCode Code, int Stack, int Levels);
