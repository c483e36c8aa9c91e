namespace Slipline.Game.Garage;

/// <summary>The car shown in the garage.</summary>
public interface IPlayerCarPreview
{
    EntityView? Car { get; }

    /// <summary>Shows another car. A cancelled call leaves the garage empty, for the caller that cancelled it to fill.</summary>
    Task TrySpawnCarAsync(int carHash, CancellationToken cancellationToken = default);

    void RemoveCar();
}
