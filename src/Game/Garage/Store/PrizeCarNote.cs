using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>Shows the number of the race that awards a car, in the place of a price.</summary>
public sealed class PrizeCarNote : Component
{
    public required Label RaceNumber { get; init; }

    public void Show(SelectedCarUIEntity car)
    {
        SceneObject.SetActive(car.IsLocked && car.PrizeRaceNumber != null);
        RaceNumber.Text = $"{car.PrizeRaceNumber}";
    }
}
