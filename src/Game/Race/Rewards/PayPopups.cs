using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Scoring;

namespace Slipline.Game.Race;

public interface IPayPopup
{
    /// <summary>Moves from one place to the other, both in canvas units from the middle of the screen.</summary>
    void Show(int amount, Vector2 from, Vector2 to, float scale);
}

/// <summary>
/// Shows the money for a close pass at the side where it happened, and the money for a drift when it is banked.
/// The next pay at a place takes the place of the last. Modes that do not pay for them show nothing.
/// </summary>
public sealed class PayPopups : UiComponent, IUpdate
{
    private const float MinScale = 0.7f;
    private const float MaxScale = 0.95f;

    /// <summary>A slide after a crash pays a coin or two, which are not worth a glance.</summary>
    private const int MinDriftPay = 5;

    /// <summary>For a pass on the right.</summary>
    private static readonly Vector2 BesideCar = new(190, -190);

    /// <summary>For a pass on the right.</summary>
    private static readonly Vector2 AtSide = new(620, 50);

    /// <summary>The same from the driver's seat: before the windscreen, above the bonnet.</summary>
    private static readonly Vector2 InWindscreen = new(380, 60);

    /// <summary>The same from the driver's seat.</summary>
    private static readonly Vector2 AtPillar = new(560, 110);

    private static readonly Vector2 DriftPanel = new(0, 350);
    private static readonly Vector2 BelowDriftPanel = new(0, 220);

    private Group<MetaEntity> _passRewards = null!;
    private Group<MetaEntity> _driftRewards = null!;
    private Group<MetaEntity> _drifts = null!;
    private ClosePassWatcher _passes = null!;
    private ClosePass _lastPass;
    private int _passPay;
    private int _driftPay;

    public required IPayPopup LeftPass { get; init; }
    public required IPayPopup RightPass { get; init; }
    public required IPayPopup Drift { get; init; }

    public bool IsInSeat { get; set; }

    public void SetDependencies(MetaContext meta, GameContext game)
    {
        _passRewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.RewardForCloseCall, MetaMatcher.RewardValue));
        _driftRewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.RewardForDrift, MetaMatcher.RewardMultiplier));
        _drifts = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.GainedPoints));
        _passes = new ClosePassWatcher(meta, game);
    }

    public void Update()
    {
        // The reward may grow one frame after the pass.
        _lastPass = _passes.TakeNewPass() ?? _lastPass;
        var passPay = PassPay();
        if (passPay > _passPay)
        {
            var mirror = new Vector2(_lastPass.Side, 1);
            var (from, to) = IsInSeat ? (InWindscreen, AtPillar) : (BesideCar, AtSide);
            var popup = _lastPass.Side < 0 ? LeftPass : RightPass;
            popup.Show(passPay - _passPay, from * mirror, to * mirror, float.Lerp(MinScale, MaxScale, _lastPass.Strength01));
        }
        _passPay = passPay;

        var driftPay = BankedDriftPay();
        if (driftPay >= _driftPay + MinDriftPay)
            Drift.Show(driftPay - _driftPay, DriftPanel, BelowDriftPanel, 1);
        _driftPay = driftPay;
    }

    protected override void OnEnabled()
    {
        _passPay = PassPay();
        _driftPay = BankedDriftPay();
    }

    private int PassPay()
    {
        var sum = 0;
        foreach (var reward in _passRewards)
            sum += reward.RewardValue;
        return sum;
    }

    private int BankedDriftPay()
    {
        var sum = 0;
        foreach (var reward in _driftRewards)
        foreach (var drift in _drifts)
            sum += (int)MathF.Ceiling(drift.GainedPoints * reward.RewardMultiplier);
        return sum;
    }
}
