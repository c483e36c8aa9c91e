using System.Text;

namespace Slipline.Game.Foundation;

/// <summary>
/// A shared string builder for labels that change every frame. Append the text and pass it to the label, which copies it; the next user
/// overwrites it.
/// </summary>
public interface IStringBuilderService
{
    /// <summary>The shared builder, cleared.</summary>
    StringBuilder CleanReusableSb { get; }

    StringBuilder ReusableStringBuilder { get; }
}

public sealed class StringBuilderService : IStringBuilderService
{
    public StringBuilder CleanReusableSb => ReusableStringBuilder.Clear();
    public StringBuilder ReusableStringBuilder { get; } = new();
}
