using System.Text;

namespace Slipline.Game.Foundation;

/// <summary>
/// One string builder for all labels that change every frame: take it, append, and hand it to the label, which copies it. The
/// next one to take it writes over it.
/// </summary>
public interface IStringBuilderService
{
    /// <summary>The builder, emptied.</summary>
    StringBuilder CleanReusableSb { get; }

    StringBuilder ReusableStringBuilder { get; }
}

public sealed class StringBuilderService : IStringBuilderService
{
    public StringBuilder CleanReusableSb => ReusableStringBuilder.Clear();
    public StringBuilder ReusableStringBuilder { get; } = new();
}
