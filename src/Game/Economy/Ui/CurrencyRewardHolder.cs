/*
 * Shows a currency icon with an amount that is either written at once or counted up. SetReward and
 * UpdateReward write a given amount, while AnimateAddReward adds to a running target and moves the
 * label there through UpdateReward. SetRewardCurrency zeroes both counts and picks the icon, so it
 * comes before a series of animated additions.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Economy;

public enum CurrencyRewardHolderContentOrder
{
    TextFirst = 0,
    CurrencyFirst = 1,
}

public enum CurrencyRewardPrefix
{
    NoPrefix = 0,
    PlusSign = 1,
}

public interface ICurrencyRewardHolder
{
    CurrencyType CurrencyType { get; }
    Vector3 GetCurrencyIconPosition();
    void OverrideCurrencyOrder(CurrencyRewardHolderContentOrder order);
    void SetRewardCurrency(CurrencyType currencyType);
    void AnimateAddReward(CurrencyRewardPrefix prefix, int amount, float duration);
    void ClearView();
    void SetAsLastSibling();
}

/// <summary>An amount of one currency that can count up.</summary>
public sealed class CurrencyRewardHolder : UiComponent, ICurrencyRewardHolder
{
    private int _currentRewardCount;
    private int _targetRewardCount;
    private Tween? _counting;

    public required CurrencyIcon RewardIcon { get; init; }
    public required Label RewardLabel { get; init; }

    public CurrencyType CurrencyType { get; private set; }

    public void SetRewardCurrency(CurrencyType currencyType)
    {
        _currentRewardCount = _targetRewardCount = 0;
        RewardLabel.Text = "0";
        CurrencyType = currencyType;
        RewardIcon.Show(currencyType);
    }

    /// <summary>
    /// Leaves CurrencyType and _targetRewardCount as they were, so it does not prepare the holder
    /// for AnimateAddReward.
    /// </summary>
    public void SetReward(CurrencyRewardConfigEntity reward, CurrencyRewardPrefix prefix, bool withThousandsSeparators)
    {
        RewardIcon.Show(reward.CurrencyType);
        UpdateReward(reward.Count, prefix, withThousandsSeparators);
    }

    public void UpdateReward(double value, CurrencyRewardPrefix prefix, bool withThousandsSeparators)
    {
        // Halves go to the even neighbour: 2.5 shows 2 and 3.5 shows 4.
        _currentRewardCount = (int)Math.Round(value, MidpointRounding.ToEven);
        RewardLabel.Text =
            (prefix == CurrencyRewardPrefix.PlusSign ? "+" : "")
            + (withThousandsSeparators ? _currentRewardCount.WithComasBetweenThousands() : $"{_currentRewardCount}");
    }

    public void AnimateAddReward(CurrencyRewardPrefix prefix, int amount, float duration)
    {
        // Otherwise the old tween would go on writing the label in turn with the new one.
        _counting?.Kill();
        // Adds to the old target and not to the displayed number, so nothing is lost when calls
        // overlap: with 40 shown on the way to 100, adding 50 counts on from 40 to 150.
        _targetRewardCount += amount;
        var (start, target) = (_currentRewardCount, _targetRewardCount);
        _counting = Host.Tweens.Play(
            Tween.Between(0f, 1f, duration, share => UpdateReward(double.Lerp(start, target, share), prefix, true)).For(SceneObject)
        );
    }

    /// <summary>
    /// The count stops where it is; label and counts keep their values.
    /// </summary>
    public void ClearView() => _counting?.Kill();

    /// <summary>
    /// Moves just the part that is to come first; the other falls in behind it.
    /// </summary>
    public void OverrideCurrencyOrder(CurrencyRewardHolderContentOrder order) =>
        (order == CurrencyRewardHolderContentOrder.CurrencyFirst ? RewardIcon.Transform : RewardLabel.Transform).SiblingIndex = 0;

    public Vector3 GetCurrencyIconPosition() => RewardIcon.Transform.Position;

    public void SetAsLastSibling() => Transform.SiblingIndex = int.MaxValue;

    /// <summary>
    /// Drops an order chosen during earlier use, so a caller that wants the icon first must ask for
    /// it after the holder is enabled.
    /// </summary>
    protected override void OnEnabled() => OverrideCurrencyOrder(CurrencyRewardHolderContentOrder.TextFirst);
}
