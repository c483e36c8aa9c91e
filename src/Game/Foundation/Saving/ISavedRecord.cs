namespace Slipline.Game.Foundation;

/// <summary>A saved record, or part of one, that checks its values. A record that fails the check is set aside as damaged.</summary>
public interface ISavedRecord
{
    bool IsValid();
}
