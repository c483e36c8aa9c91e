/*
 * Answers questions about opponents' looks and draws random ones for requested classes. A look has
 * no class or performance points of its own: both come from the player's car that it refers to.
 * The lookup by hash and the random pickers are built on first use and then kept, so later changes
 * to the configured looks are not picked up. The pickers are shared by all callers, and each draw
 * moves them on.
 */
using Slipline.Game.Config;
using Slipline.Game.Garage;

namespace Slipline.Game.Ai;

/// <summary>Finds the opponents' looks by hash, and picks random ones by class, each look once before any repeats.</summary>
public interface IPvpBotVisualsService
{
    PvpBotVisualConfig GetCarConfig(int carHash);
    CarTierLevel GetCarLevel(int carHash);
    int GetCarPerformancePoints(int carHash);
    int CalculateRandomCarHash(CarTierLevel level);
    List<int> CalculateRandomCarHashes(IEnumerable<CarTierLevel> levels);

    /// <summary>Sorted by class and then by performance points, with the weakest car first.</summary>
    List<int> CalculateRandomCarHashesSorted(IEnumerable<CarTierLevel> levels);
}

public sealed class PvpBotVisualsService(IStaticDataProvider staticData, IPlayerCarSkinController cars) : IPvpBotVisualsService
{
    private Dictionary<int, PvpBotVisualConfig>? _configByHash;
    private Dictionary<CarTierLevel, ExclusiveRandom<int>>? _randomCarHashByTier;

    private IReadOnlyList<PvpBotVisualConfig> Looks => staticData.GetPvpBotConfig().BotVisualConfigs;

    public PvpBotVisualConfig GetCarConfig(int carHash)
    {
        _configByHash ??= Looks.ToDictionary(static look => look.CarHash);
        return _configByHash.GetValueOrDefault(carHash)
            ?? throw new InvalidOperationException($"Could not find Bot Visual Config with hash {carHash} in StaticData.");
    }

    public CarTierLevel GetCarLevel(int carHash) => ReferenceCar(carHash).CarTierLevel;

    public int GetCarPerformancePoints(int carHash) => ReferenceCar(carHash).PerformancePoints;

    public int CalculateRandomCarHash(CarTierLevel level)
    {
        // Groups the hashes by the class of their reference car, with one picker per class. A
        // class without looks gets no picker and so throws below.
        _randomCarHashByTier ??= Looks
            .Select(static look => look.CarHash)
            .GroupBy(GetCarLevel)
            .ToDictionary(static hashes => hashes.Key, static hashes => new ExclusiveRandom<int>(hashes));
        return _randomCarHashByTier.TryGetValue(level, out var picker)
            ? picker.GetNext()
            : throw new InvalidOperationException($"No opponent has a car of class {level}.");
    }

    /// <summary>
    /// Draws one car per entry, in the order given. Asking for the same class twice takes two draws
    /// from one picker.
    /// </summary>
    public List<int> CalculateRandomCarHashes(IEnumerable<CarTierLevel> levels) => [.. levels.Select(CalculateRandomCarHash)];

    /// <summary>
    /// The draw comes first and sorting only reorders its result. Classes sort by the order of
    /// CarTierLevel's values, and cars equal in both keys stay in the order drawn.
    /// </summary>
    public List<int> CalculateRandomCarHashesSorted(IEnumerable<CarTierLevel> levels) =>
        [.. CalculateRandomCarHashes(levels).OrderBy(GetCarLevel).ThenBy(GetCarPerformancePoints)];

    private PlayerCarSkinConfig ReferenceCar(int carHash) =>
        cars.FindSkinSettingsByHash(GetCarConfig(carHash).ReferencePlayerCarHash).Config;
}
