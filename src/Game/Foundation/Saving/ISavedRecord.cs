namespace Slipline.Game.Foundation;

/// <summary>A saved record, or a part of one, whose values have limits. One that is read outside them is set aside as damaged.</summary>
public interface ISavedRecord
{
    bool IsValid();
}
