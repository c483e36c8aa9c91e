using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Shows the class and the name of the selected car, and updates them when it changes.</summary>
public sealed class PlayerClassHolder : Component
{
    private IPlayerCarSkinController _cars = null!;
    private IPlayerPerformancePoints _points = null!;
    private IStatInfoService _stats = null!;

    public required ICarClassHolder ClassHolder { get; init; }
    public Label? CarName { get; init; }

    /// <summary>Deactivated while the player has no car.</summary>
    public bool HidesWithoutCar { get; init; }

    public void SetDependencies(IPlayerCarSkinController cars, IPlayerPerformancePoints points, IStatInfoService stats)
    {
        _cars = cars;
        _points = points;
        _stats = stats;
    }

    protected override void OnEnabled()
    {
        _stats.onStatUpgraded += ShowUpgraded;
        _cars.SkinSelected += Show;
        Show(_cars.GetSelectedSkinHash());
    }

    protected override void OnDisabled()
    {
        _stats.onStatUpgraded -= ShowUpgraded;
        _cars.SkinSelected -= Show;
    }

    private void ShowUpgraded(StatType statType, int carHash) => Show(carHash);

    private void Show(int carHash)
    {
        var hasCar = _cars.HasSkinWithHash(carHash);
        // This object stays active, so that it is notified of the first car.
        if (HidesWithoutCar)
            foreach (var part in Transform.Children)
                part.SceneObject.SetActive(hasCar);
        if (!hasCar)
        {
            CarName?.Text = "";
            return;
        }
        var car = _cars.FindSkinSettingsByHash(carHash).Config;
        ClassHolder.SetClass(car.CarTierLevel, _points.GetPerformancePointsForCar(carHash));
        CarName?.Text = car.CarGameName;
    }
}
