/*
 * Writes one leaderboard entry into labels and colours the row for the player or a rival. Show
 * fills place, points and name together, while the single setters let a running climb change place
 * and points alone. Plate and text colours depend on a separate SetIsPlayer call.
 */
using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Events;

/// <summary>One row of a leaderboard.</summary>
public sealed class LeaderboardUserView : UiComponent
{
    /// <summary>
    /// Shared by SetPlace and SetPoints, which clear it before each use.
    /// </summary>
    private readonly StringBuilder _text = new();

    public required Label UserName { get; init; }
    public required Label UserPoints { get; init; }
    public required Label UserPlace { get; init; }

    /// <summary>The medal beside the place.</summary>
    public required Image PlaceImage { get; init; }

    /// <summary>The medal's colour by place. Entry 0 is for all places beyond the list.</summary>
    public required IReadOnlyList<Color> PlaceColors { get; init; }

    public required Image Plate { get; init; }
    public required RowColors PlayerColors { get; init; }
    public required RowColors UserColors { get; init; }

    public void Show(LeaderboardEntity entity, StringBuilder name)
    {
        SetPlace(entity.Place);
        SetPoints(entity.Points);
        SetUserName(name);
    }

    public void SetPlace(int place)
    {
        UserPlace.SetText(_text.Clear().AppendPlace(place));
        // With four colours, places 1 to 3 take their own entry and place 4 takes entry 0, which
        // therefore must exist.
        PlaceImage.Color = PlaceColors[place >= 0 && place < PlaceColors.Count ? place : 0];
    }

    public void SetPoints(int points) => UserPoints.SetText(_text.Clear().AppendInt_CommasBetweenThousands(points));

    public void SetUserName(StringBuilder name) => UserName.SetText(name);

    public void SetIsPlayer(bool isPlayer)
    {
        var colors = isPlayer ? PlayerColors : UserColors;
        Plate.Color = colors.Plate;
        UserName.Color = colors.Text;
        UserPoints.Color = colors.Text;
        UserPlace.Color = colors.Text;
    }

    public readonly record struct RowColors(Color Plate, Color Text);
}
