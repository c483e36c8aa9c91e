/*
 * Fills in the summary of a ride from entities that the race has left behind. Show reads the
 * player's car from the game context and the rewards and trackers from the meta context, then
 * gives each pay and its description to a RaceFigure, which hides itself when there is no pay.
 * Exactly one of the three headlines is active afterwards. SetDependencies must run before Show.
 */
using System.Globalization;
using System.Text;
using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Race;

/// <summary>
/// The result of a free ride on the finish screen: the map, and one line with a figure and its pay for everything that
/// the mode pays for.
/// </summary>
public sealed class RaceSummary : UiComponent
{
    /// <summary>The pay that earns praise: for about 5 km with four close passes.</summary>
    private const int GoodRunPay = 250;

    private IDistanceUnitService _units = null!;
    private ILocalizationProvider _localization = null!;
    private IRaceMapSelector _maps = null!;
    private GameContext _game = null!;
    private MetaContext _meta = null!;

    public required Label Place { get; init; }
    public required SceneObject WreckedHeadline { get; init; }
    public required SceneObject IntactHeadline { get; init; }
    public required SceneObject GoodRunHeadline { get; init; }
    public required RaceFigure Distance { get; init; }
    public required RaceFigure ClosePasses { get; init; }
    public required RaceFigure DriftPoints { get; init; }

    public void SetDependencies(
        IDistanceUnitService units,
        ILocalizationProvider localization,
        IRaceMapSelector maps,
        GameContext game,
        MetaContext meta
    ) => (_units, _localization, _maps, _game, _meta) = (units, localization, maps, game, meta);

    public void Show()
    {
        // The lasting flag is used here. ProcessHpBelowZero is cleared in cleanup and may be gone
        // when the summary is shown.
        var isWrecked = _game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero)).HasEntities();
        WreckedHeadline.SetActive(isWrecked);
        Place.Text = _maps.GetCurrentRaceMap()?.UIConfig.DescribePlace(_localization) ?? "";
        var (distance, closePasses, drift) = (
            PayFor(MetaMatcher.RewardForTravelDistance),
            PayFor(MetaMatcher.RewardForCloseCall),
            PayFor(MetaMatcher.RewardForDrift)
        );
        Distance.Show(distance, DescribeDistance());
        ClosePasses.Show(closePasses, DescribeClosePasses());
        DriftPoints.Show(drift, DescribeDrifts());

        // A missing pay counts as 0. For example, 180 for distance, no close passes and 70 for
        // drift make 250, which is just enough for praise, but a wreck still overrides it.
        var isGood = (distance ?? 0) + (closePasses ?? 0) + (drift ?? 0) >= GoodRunPay;
        GoodRunHeadline.SetActive(!isWrecked && isGood);
        IntactHeadline.SetActive(!isWrecked && !isGood);
    }

    /// <summary>
    /// Null means that no reward entity of this kind exists, which hides the line. Rewards without
    /// a value add 0 and keep the line visible.
    /// </summary>
    private int? PayFor(Matcher<MetaEntity> kind) =>
        _meta.GetGroup(kind) is { Count: > 0 } rewards
            ? rewards.Sum(static reward => reward.hasRewardValue ? reward.RewardValue : 0)
            : null;

    private string DescribeDistance()
    {
        var text = new StringBuilder();
        _units.AppendFromMetersToUnitKMString(
            text,
            _game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.TravelDistance)).Sum(static car => car.TravelDistance)
        );
        return text.ToString();
    }

    private string DescribeClosePasses()
    {
        // Without a tracker the count is 0. The best row is added from 2 upwards: a TotalCount of
        // 12 with a MaxCombination of 3 gives "12 · " and the row text, but with a MaxCombination
        // of 1 just "12".
        var tracker = _meta
            .GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount, MetaMatcher.MaxCombination))
            .FirstOrDefault();
        var count = (tracker?.TotalCount ?? 0).WithComasBetweenThousands();
        return tracker is { MaxCombination: > 1 } ? $"{count} · {Say("Finish.BestRow", tracker.MaxCombination)}" : count;
    }

    private string DescribeDrifts() =>
        Say(
            "Finish.DriftPoints",
            _meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftPointsHolder, MetaMatcher.TotalPoints)).Sum(static drift => drift.TotalPoints)
        );

    /// <summary>
    /// The fallback "{0}" shows the bare number if the key has no translation. A translation may
    /// use no placeholder but {0}, since string.Format throws when an argument is missing.
    /// </summary>
    private string Say(string key, int number) =>
        string.Format(CultureInfo.InvariantCulture, Text(key, "{0}"), number.WithComasBetweenThousands());

    private string Text(string key, string otherwise) => _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, key, otherwise);
}

/// <summary>One line of the summary: a figure such as the distance, and the money for it.</summary>
public sealed record RaceFigure(SceneObject Holder, Label Detail, Label Pay)
{
    /// <summary>
    /// A null pay hides the line, while a pay of 0 still shows it. The labels are written in both
    /// cases.
    /// </summary>
    public void Show(int? pay, string detail)
    {
        Holder.SetActive(pay != null);
        (Detail.Text, Pay.Text) = (detail, (pay ?? 0).WithComasBetweenThousands());
    }
}
