/*
 * Holds the current paint, finish and rim colour for each opponent's look, keyed by car hash.
 * Loading builds one colour strategy per usage and rolls all values once, then subscribes to state
 * changes. Entering the menu or an opponent selection rolls them again, while lookups in between
 * only read what was rolled. The chosen usage decides which colour strategy answers, and whether
 * painters should apply the random finish and rims.
 */
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;

namespace Slipline.Game.Ai;

public enum PvpBotColorUsage
{
    RandomFromConfig = 0,
    OriginalColor = 1,
    /// <summary>
    /// Also turns on random smoothness, metallic and rim colours, which the other two values leave
    /// off.
    /// </summary>
    Random = 2,
}

/// <summary>
/// Chooses the paint of each opponent's look. It changes on the way to the menu or to the opponent selection, so a car
/// looks the same in the selection and in the race that follows.
/// </summary>
public interface IPvpBotCarBodyPaintService
{
    void SetColorUsage(PvpBotColorUsage usage);
    bool UseRandomSmoothness { get; }
    bool UseRandomRimColor { get; }
    int CalculatePvpBotCarHash(SceneObject carObject);
    Color GetColorForCar(int carHash);
    float GetSmoothnessForCar(int carHash);
    float GetMetallicForCar(int carHash);
    ColorMaterialInfo GetRimColorForCar(int carHash);
}

public sealed class PvpBotCarBodyPaintService(IGame game, IStaticDataProvider staticData) : IPvpBotCarBodyPaintService, IFirstPassLoader
{
    /// <summary>
    /// Filled by LoadAsync, so colours can't be looked up before loading.
    /// </summary>
    private readonly Dictionary<PvpBotColorUsage, IPvpBotColorStrategy> _colors = [];
    private IPvpBotRandomSmoothnessStrategy _finishes = null!;
    private IPvpBotRimRandomColorMaterialInfoStrategy _rims = null!;
    private PvpBotColorUsage _usage = PvpBotColorUsage.RandomFromConfig;

    public int LoadPriority => 50005;
    public bool UseRandomSmoothness => _usage == PvpBotColorUsage.Random;
    public bool UseRandomRimColor => _usage == PvpBotColorUsage.Random;

    public Task LoadAsync()
    {
        var looks = staticData.GetPvpBotConfig().BotVisualConfigs;
        _finishes = new PvpBotRandomSmoothnessStrategy(looks);
        _rims = new PvpBotRimRandomColorMaterialInfoStrategy(looks);
        _colors[PvpBotColorUsage.OriginalColor] = new PvpBotOriginalColorStrategy(looks);
        _colors[PvpBotColorUsage.RandomFromConfig] = new PvpBotRandomFromConfigColorStrategy(looks);
        _colors[PvpBotColorUsage.Random] = new PvpBotRandomColorStrategy(looks);
        // Gives every strategy its first values, so that lookups work even before a menu or
        // selection state is entered.
        Recalculate();
        game.onBeforeStateEnter += OnBeforeStateEnter;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Takes effect from the next lookup, without a new roll, because the strategies of all usages
    /// are kept up to date. It does not repaint cars.
    /// </summary>
    public void SetColorUsage(PvpBotColorUsage usage) => _usage = usage;

    /// <summary>
    /// Searches up the hierarchy, so it can be called from any part below the marked root. Without
    /// a marker it throws.
    /// </summary>
    public int CalculatePvpBotCarHash(SceneObject carObject) =>
        carObject.GetInParents<PvpBotVisualIndexMarker>()?.CarHash
        ?? throw new InvalidOperationException($"{carObject.Name} does not have component PvpBotVisualIndexMarker");

    public Color GetColorForCar(int carHash) => _colors[_usage].GetColor(carHash);

    public float GetSmoothnessForCar(int carHash) => _finishes.GetSmoothness(carHash);

    public float GetMetallicForCar(int carHash) => _finishes.GetMetallic(carHash);

    public ColorMaterialInfo GetRimColorForCar(int carHash) => _rims.GetColorMaterialInfo(carHash);

    /// <summary>
    /// Other states leave the values alone, which is what carries the paint from the selection into
    /// the race.
    /// </summary>
    private void OnBeforeStateEnter(IGSMStateBase state)
    {
        if (state is MenuGSM or IPvpBotSelectionState)
            Recalculate();
    }

    private void Recalculate()
    {
        _finishes.Recalculate();
        _rims.Recalculate();
        foreach (var strategy in _colors.Values)
            strategy.Recalculate();
    }
}
