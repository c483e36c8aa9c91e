namespace Slipline.Game.Ai;

/// <summary>One look of an opponent's car.</summary>
/// <param name="CarHash">Unique among the looks; unrelated to the hashes of the player's cars.</param>
/// <param name="ReferencePlayerCarHash">The player's car whose class and performance points it has.</param>
/// <param name="BodyColors">At least one.</param>
public sealed record PvpBotVisualConfig(
    string CarName,
    int CarHash,
    int ReferencePlayerCarHash,
    string CarTemplateAddress,
    IReadOnlyList<Color> BodyColors
);

/// <summary>Marks the root of an opponent's car with the hash of its look.</summary>
public sealed class PvpBotVisualIndexMarker : Component
{
    public required int CarHash { get; init; }
}
