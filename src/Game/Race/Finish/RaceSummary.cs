using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.App.Units;

namespace Slipline.Game.Race;

/// <summary>What the player has done in the race that has just ended. Figures that the mode does not keep are left out.</summary>
public sealed class RaceSummary : UiComponent
{
    private IDistanceUnitService _units = null!;
    private IStringBuilderService _texts = null!;
    private Group<GameEntity> _players = null!;
    private Group<MetaEntity> _closeCalls = null!, _drifts = null!;

    public required RaceFigure Distance { get; init; }
    public required RaceFigure ClosePasses { get; init; }
    public required RaceFigure DriftPoints { get; init; }

    public void SetDependencies(IDistanceUnitService units, IStringBuilderService texts, GameContext game, MetaContext meta)
    {
        (_units, _texts) = (units, texts);
        _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance));
        _closeCalls = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount));
        _drifts = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftPointsHolder, MetaMatcher.TotalPoints));
    }

    protected override void OnEnabled()
    {
        var (distance, closePasses, driftPoints) = (0f, 0, 0);
        foreach (var player in _players) distance += player.TravelDistance;
        foreach (var closeCall in _closeCalls) closePasses += closeCall.TotalCount;
        foreach (var drift in _drifts) driftPoints += drift.TotalPoints;

        var text = _texts.CleanReusableSb;
        _units.AppendFromMetersToUnitKMString(text, distance);
        Distance.Show(distance > 0, text);
        ClosePasses.Show(closePasses > 0, _texts.CleanReusableSb.AppendInt_CommasBetweenThousands(closePasses));
        DriftPoints.Show(driftPoints > 0, _texts.CleanReusableSb.AppendInt_CommasBetweenThousands(driftPoints));
    }
}

/// <summary>One number and the words below it.</summary>
public sealed record RaceFigure(SceneObject Holder, Label Value)
{
    public void Show(bool isShown, System.Text.StringBuilder value)
    {
        Holder.SetActive(isShown);
        Value.SetText(value);
    }
}
