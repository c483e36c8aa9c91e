namespace Slipline.Game.Foundation;

/// <summary>Labels that tools show for list elements in the game's data.</summary>
public static class CustomNamedArrayNames
{
    public static string GetAbVariantEditorName(int elementIndex) => elementIndex == 0 ? "Control Group" : $"AB Variant {elementIndex}";
}
