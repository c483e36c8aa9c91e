namespace Slipline.Engine.Data;

/// <summary>One mistake in a data file: where it is, and what was expected there.</summary>
public sealed record DataProblem(string File, int Line, string Place, string Text)
{
    public override string ToString() => $"{File}({Line}): {(Place == "" ? "" : Place + ": ")}{Text}";
}
