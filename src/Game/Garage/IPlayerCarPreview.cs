namespace Slipline.Game.Garage;

/// <summary>The car that stands in the garage.</summary>
public interface IPlayerCarPreview
{
    /// <summary>Told with every new car, before it is seen: the moment to paint it and to fit its parts.</summary>
    event Action<EntityView>? onCarSpawned;

    EntityView? Car { get; }

    /// <summary>Puts another car there. A cancelled call leaves the place empty, for the one that cancelled it.</summary>
    Task TrySpawnCarAsync(int carHash, CancellationToken cancellationToken = default);

    void RemoveCar();
}
