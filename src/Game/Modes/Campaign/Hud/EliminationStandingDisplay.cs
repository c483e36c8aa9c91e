using System.Globalization;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows on the HUD whether the player is last, the margin, and the distance to the next gate.</summary>
public sealed class EliminationStandingDisplay : UiComponent
{
    /// <summary>The distance to the gate counts down in steps of this many metres, so that it can be read at speed.</summary>
    private const int DistanceStep = 10;

    private IStringBuilderService _texts = null!;
    private IDistanceUnitService _units = null!;
    private ILocalizationProvider _localization = null!;

    public required Label PlaceLabel { get; init; }
    public required Label CarsCountLabel { get; init; }
    public required Label MarginLabel { get; init; }
    public required Label GateDistanceLabel { get; init; }
    public required SceneObject SafeCaption { get; init; }
    public required SceneObject LastCaption { get; init; }
    public required SceneObject GateCaption { get; init; }
    public required SceneObject FinishCaption { get; init; }

    /// <summary>Painted in the colour of the player's standing.</summary>
    public required IReadOnlyList<Graphic> StandingGraphics { get; init; }
    public required Color SafeColor { get; init; }
    public required Color LastColor { get; init; }

    public required Label EliminationLabel { get; init; }
    public required Timeline EliminationTimeline { get; init; }
    public required Timeline DangerTimeline { get; init; }

    /// <summary>Lights the bar up after a change, in a colour that says whether it is good.</summary>
    public required Image Flash { get; init; }
    public required Timeline PlaceTimeline { get; init; }
    public required Timeline GateTimeline { get; init; }

    public void SetDependencies(IStringBuilderService texts, IDistanceUnitService units, ILocalizationProvider localization)
    {
        _texts = texts;
        _units = units;
        _localization = localization;
    }

    /// <param name="isOpen">The cars are still side by side after the start, so that no place is bad yet.</param>
    public void Show(EliminationStanding standing, bool isOpen)
    {
        var isInDanger = standing.IsLast && !isOpen;
        PlaceLabel.SetText(_texts.CleanReusableSb.AppendInt(standing.Place));
        CarsCountLabel.SetText(_texts.CleanReusableSb.Append('/').AppendInt(standing.CarsCount));
        SafeCaption.SetActive(!isInDanger && !isOpen);
        LastCaption.SetActive(isInDanger);
        GateCaption.SetActive(!standing.IsGateFinish);
        FinishCaption.SetActive(standing.IsGateFinish);

        MarginLabel.SceneObject.SetActive(!isOpen);
        var margin = _texts.CleanReusableSb.Append(standing.IsLast ? '-' : '+');
        _units.AppendFromMetersToUnitStringShort(margin, MathF.Abs(standing.Margin));
        MarginLabel.SetText(margin);

        var distance = _texts.CleanReusableSb;
        _units.AppendFromMetersToUnitStringShort(distance, MathF.Ceiling(standing.MetresToGate / DistanceStep) * DistanceStep);
        GateDistanceLabel.SetText(distance);

        var color = isInDanger ? LastColor : SafeColor;
        for (var i = 0; i < StandingGraphics.Count; i++)
            StandingGraphics[i].Color = color;
    }

    public void AnnounceElimination(string opponentName)
    {
        EliminationLabel.Text = string.Format(
            CultureInfo.InvariantCulture,
            _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Campaign.RivalOut"),
            opponentName
        );
        EliminationTimeline.PlayFromStart();
    }

    public void AnnounceDanger() => DangerTimeline.PlayFromStart();

    public void AnnouncePlace(bool isWon)
    {
        LightUp(isWon ? SafeColor : LastColor);
        PlaceTimeline.Restart();
    }

    public void AnnounceGate()
    {
        LightUp(SafeColor);
        GateTimeline.Restart();
    }

    /// <summary>A pause hides the HUD and stops its timelines, which must not stay frozen halfway.</summary>
    protected override void OnEnabled()
    {
        EliminationTimeline.ShowEnd();
        DangerTimeline.ShowEnd();
        PlaceTimeline.ShowEnd();
        GateTimeline.ShowEnd();
    }

    private void LightUp(Color color) => Flash.Color = color.WithAlpha(Flash.Color.A);
}
