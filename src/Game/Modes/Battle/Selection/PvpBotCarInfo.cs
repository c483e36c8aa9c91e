/*
 * Fills the part of the selection screen that describes a rival's car. Show looks the name up by
 * the car hash, takes class and points from the config, and passes the points of both cars to the
 * difference holder, which switches its groups and writes the gap. SetDependencies has to run
 * before Show, because both services start as null.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Ai;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Battle;

/// <summary>The name and class of a rival's car, and how it compares with the player's.</summary>
public sealed class PvpBotCarInfo : UiComponent
{
    private IPvpBotVisualsService _looks = null!;
    private IPlayerPerformancePoints _playerPoints = null!;

    public required Label NameLabel { get; init; }
    public required ICarClassHolder ClassHolder { get; init; }
    public required BotPerformancePointsDifferenceHolder Difference { get; init; }

    public void SetDependencies(IPvpBotVisualsService looks, IPlayerPerformancePoints playerPoints)
    {
        _looks = looks;
        _playerPoints = playerPoints;
    }

    public void Show(PvpBotCreationEntityConfig rival)
    {
        NameLabel.Text = _looks.GetCarConfig(rival.CarHash).CarName;
        ClassHolder.SetClass(rival.CarTierLevel, rival.CarPerformancePoints);
        // The player's points are fetched at each call, so a change of car counts from the next
        // Show.
        Difference.SetPerformancePoints(_playerPoints.GetPerformancePointsForSelectedCar(), rival.CarPerformancePoints);
    }
}

/// <summary>Shows which car has more performance points, and by how many. Equal cars show neither group.</summary>
public sealed class BotPerformancePointsDifferenceHolder : Component
{
    public required IReadOnlyList<SceneObject> BotIsStrongerHolders { get; init; }
    public required IReadOnlyList<SceneObject> PlayerIsStrongerHolders { get; init; }
    public required IReadOnlyList<Label> DifferenceLabels { get; init; }

    public void SetPerformancePoints(int playerPoints, int botPoints)
    {
        // Each call sets both groups, on or off, so nothing stays visible from the rival shown
        // before.
        foreach (var holder in BotIsStrongerHolders)
            holder.SetActive(playerPoints < botPoints);
        foreach (var holder in PlayerIsStrongerHolders)
            holder.SetActive(botPoints < playerPoints);
        // The sign is dropped because the visible group tells who is ahead: 420 against 450 gives
        // 30 either way round.
        foreach (var label in DifferenceLabels)
            label.Text = Math.Abs(playerPoints - botPoints).ToString(CultureInfo.InvariantCulture);
    }
}
