namespace Slipline.Engine.Scenes;

/// <summary>Names of the 32 layers. The physics world's <see cref="Physics.LayerMatrix"/> defines which of them collide.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int Ground = 1;
    public const int Wall = 2;
    public const int Player = 3;
    public const int Traffic = 4;
    public const int IgnoreCollisions = 5;
    public const int OnlyWithBackgroundCar = 6;
    public const int PvpBotPlayerInteraction = 7;
    public const int PvpBotNoPlayerInteraction = 8;
    public const int Scenery = 9;
    public const int Ui = 10;

    /// <summary>Blocks the view of chase cameras. Nothing collides with it.</summary>
    public const int Opaque = 11;

    private static readonly string[] Names =
    [
        "Default",
        "Ground",
        "Wall",
        "Player",
        "Traffic",
        "IgnoreCollisions",
        "OnlyWithBackgroundCar",
        "PvpBot_PlayerInteraction",
        "PvpBot_NoPlayerInteraction",
        "Scenery",
        "UI",
        "Opaque",
    ];

    /// <summary>The layer of this name, or -1.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static int Mask(int layer) => 1 << layer;
}
