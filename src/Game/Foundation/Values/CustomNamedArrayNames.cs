namespace Slipline.Game.Foundation;

/// <summary>Labels for the elements of lists in the game's data, for tools.</summary>
public static class CustomNamedArrayNames
{
    public static string GetAbVariantEditorName(int elementIndex) => elementIndex == 0 ? "Control Group" : $"AB Variant {elementIndex}";
}
