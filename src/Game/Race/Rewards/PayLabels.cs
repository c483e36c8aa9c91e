using Slipline.Engine.Entities;
using Slipline.Engine.Ui;

namespace Slipline.Game.Race;

/// <summary>Says at once what a good moment is worth in money. In a mode that does not pay for it, it is not there.</summary>
public abstract class PayLabel : UiComponent, IUpdate
{
    private IStringBuilderService _texts = null!;

    public required Label Amount { get; init; }

    public void SetDependencies(IStringBuilderService texts) => _texts = texts;

    public void Update()
    {
        var pay = CurrentPay();
        Amount.SceneObject.SetActive(pay > 0);
        Amount.SetText(_texts.CleanReusableSb.Append('+').AppendInt_CommasBetweenThousands(pay));
    }

    protected abstract int CurrentPay();
}

/// <summary>The money for the last close pass.</summary>
public sealed class CloseCallPayLabel : PayLabel
{
    private Group<MetaEntity> _rewards = null!;
    private int _earned,
        _last;

    public void SetDependencies(MetaContext meta) =>
        _rewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.RewardForCloseCall, MetaMatcher.RewardValue));

    // The label pops up in the physics step of the pass, and the reward follows in the frame after it.
    protected override void OnEnabled() => _earned = Earned();

    protected override int CurrentPay()
    {
        var earned = Earned();
        if (earned > _earned)
            _last = earned - _earned;
        _earned = earned;
        return _last;
    }

    private int Earned()
    {
        var sum = 0;
        foreach (var reward in _rewards)
            sum += reward.RewardValue;
        return sum;
    }
}

/// <summary>The money for the drift that goes on. It stays while the panel fades.</summary>
public sealed class DriftPayLabel : PayLabel
{
    private Group<MetaEntity> _rewards = null!,
        _drifts = null!;
    private int _last;

    public void SetDependencies(MetaContext meta)
    {
        _rewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.RewardForDrift, MetaMatcher.RewardMultiplier));
        _drifts = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.CurrentPointsF));
    }

    protected override void OnEnabled() => _last = 0;

    protected override int CurrentPay()
    {
        foreach (var reward in _rewards)
        foreach (var drift in _drifts)
            if (drift.CurrentPointsF > 0)
                _last = (int)(drift.CurrentPointsF * reward.RewardMultiplier);
        return _last;
    }
}
