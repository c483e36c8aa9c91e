/*
 * Picks, in each update, the area that the indicators of rivals may use. SeatLayout calls Arrange
 * on enabling and on a change of camera mode; it stores the seat state and the key hints, and
 * Update chooses one of three fixed areas from them.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Foundation;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Keeps the indicators of rivals off the instruments, the key hints, and the mirror and dashboard of the driver's seat.</summary>
internal sealed class IndicatorAreas : SeatLayout, IUpdate
{
    private const float SideMargin = 24;
    private const float BelowBar = 230;
    private const float CornerHeight = 290;

    private static readonly Insets Outside = new(SideMargin, HudLowestRow, SideMargin, BelowBar);
    private static readonly Vector2 Speedometer = new(540, -CornerHeight);
    private static readonly Vector2 KeyButtons = new(-540, -CornerHeight);
    private static readonly Vector2 KeyHints = new(-900, -CornerHeight);

    private static readonly IndicatorArea Chasing = new(Outside, Speedometer, KeyButtons);
    private static readonly IndicatorArea ChasingWithHints = new(Outside, Speedometer, KeyHints);

    /// <summary>The windscreen, without the mirror.</summary>
    private static readonly IndicatorArea InSeat = new(Outside with { Bottom = 390 }, new Vector2(440, 380)) { IsLowerEdgeTaken = true };

    private DrivingKeyHints? _hints;
    private bool _isInSeat;

    public required OffScreenIndicatorsHolder Indicators { get; init; }

    /// <summary>
    /// The seat wins over the hints. Whether the hints are visible is read anew each time, since
    /// they can appear or vanish without a change of camera, which is what triggers Arrange.
    /// </summary>
    public void Update() =>
        Indicators.Area =
            _isInSeat ? InSeat
            : _hints is { Hints.SceneObject.ActiveInHierarchy: true } ? ChasingWithHints
            : Chasing;

    protected override void Arrange(bool isInSeat)
    {
        _isInSeat = isInSeat;
        // The search runs once per arrangement, not per update. If it finds nothing, Update falls
        // through to Chasing.
        _hints = Host.Scenes.FindInScenes<DrivingKeyHints>();
    }
}
