using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Names the race that wins a car, where other cars show their price.</summary>
public sealed class PrizeCarNote : Component
{
    public required Label RaceNumber { get; init; }

    public void Show(SelectedCarUIEntity car)
    {
        SceneObject.SetActive(car.IsLocked && car.PrizeRaceNumber != null);
        RaceNumber.Text = $"{car.PrizeRaceNumber}";
    }
}
