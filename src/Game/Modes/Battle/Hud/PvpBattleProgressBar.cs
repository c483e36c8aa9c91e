/*
 * Shows a running battle from values that its caller pushes in; it measures nothing itself.
 * SetDependencies must run before SetBattleTimeLeft and SetStanding, which build their texts with
 * the two services. Progress should be set before the standing, because a side bar's ShowDrain
 * works out its fill from the progress it stored last.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.Battle;

/// <summary>The battle on the race HUD: both bars, the clock between them, and the gap in the leader's colour.</summary>
public sealed class PvpBattleProgressBar : UiComponent, IGameScreenPart
{
    private IStringBuilderService _texts = null!;
    private IDistanceUnitService _units = null!;

    public required BattleSideBar PlayerProgressBar { get; init; }
    public required BattleSideBar BotProgressBar { get; init; }
    public required Label BotNameLabel { get; init; }
    public required Label TimeLeftLabel { get; init; }
    public required Label GapLabel { get; init; }

    /// <summary>Painted in the colour of the leading car.</summary>
    public required IReadOnlyList<Graphic> LeadGraphics { get; init; }
    public required Color PlayerColor { get; init; }
    public required Color BotColor { get; init; }
    public required Color ClockColor { get; init; }
    public required Color LastSecondsColor { get; init; }

    public required SceneObject LeadTakenHolder { get; init; }
    public required SceneObject LeadLostHolder { get; init; }
    public required Timeline ShowTimeline { get; init; }
    public required Timeline LeadTimeline { get; init; }
    public required Timeline LastSecondTimeline { get; init; }

    public void SetDependencies(IStringBuilderService texts, IDistanceUnitService units)
    {
        _texts = texts;
        _units = units;
    }

    public void Show(string botName)
    {
        BotNameLabel.Text = botName;
        // AnnounceLastSecond leaves the clock in LastSecondsColor, and only this line sets it back
        // for the next battle.
        TimeLeftLabel.Color = ClockColor;
        // Activation comes before playing, because OnEnabled puts ShowTimeline at its end and
        // would cut short an animation started earlier.
        SceneObject.SetActive(true);
        ShowTimeline.PlayFromStart();
    }

    public void Hide() => SceneObject.SetActive(false);

    public void ClearViewBeforeGameStart() => Hide();

    public void SetPlayerProgress01(float progress) => PlayerProgressBar.SetProgress01(progress);

    public void SetBotProgress01(float progress) => BotProgressBar.SetProgress01(progress);

    public void SetBattleTimeLeft(int seconds) => TimeLeftLabel.SetText(_texts.CleanReusableSb.AppendInt(seconds));

    public void SetStanding(BattleStanding standing)
    {
        var isLeading = standing.IsPlayerLeading;
        // The leader gets 0, which hides its tip. The trailing bar's fill is cut by three seconds
        // of drain: at progress 0.6 and 0.05 per second the fill ends at 0.45 and the tip at 0.6.
        PlayerProgressBar.ShowDrain(isLeading ? 0 : standing.DrainPerSecond);
        BotProgressBar.ShowDrain(isLeading ? standing.DrainPerSecond : 0);

        // The sign comes from the lead and the number from the absolute gap, so a tie reads as
        // plus zero.
        var gap = _texts.CleanReusableSb.Append(isLeading ? '+' : '-');
        _units.AppendFromMetersToUnitStringShort(gap, MathF.Abs(standing.Gap));
        GapLabel.SetText(gap);

        var color = isLeading ? PlayerColor : BotColor;
        // Each graphic keeps its own alpha, so a faded one stays faded when the lead changes.
        for (var i = 0; i < LeadGraphics.Count; i++)
            LeadGraphics[i].Color = color.WithAlpha(LeadGraphics[i].Color.A);
    }

    public void AnnounceLead(bool isPlayerLeading)
    {
        // Both holders are set on each call, so just one is active while the shared timeline
        // plays.
        LeadTakenHolder.SetActive(isPlayerLeading);
        LeadLostHolder.SetActive(!isPlayerLeading);
        LeadTimeline.PlayFromStart();
    }

    public void AnnounceLastSecond()
    {
        TimeLeftLabel.Color = LastSecondsColor;
        LastSecondTimeline.PlayFromStart();
    }

    /// <summary>A pause hides the HUD and stops its timelines, which must not stay frozen halfway.</summary>
    protected override void OnEnabled()
    {
        ShowTimeline.ShowEnd();
        LeadTimeline.ShowEnd();
        LastSecondTimeline.ShowEnd();
    }
}
