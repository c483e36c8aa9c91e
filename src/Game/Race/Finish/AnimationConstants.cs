namespace Slipline.Game.Race;

/// <summary>Seconds that rewards take to count up and to fly to the balance. Each coin draws its own time from a range.</summary>
public static class AnimationConstants
{
    public const float RewardHoldersOnFinishScreenAnimationDuration = 0.6f;
    public const float DoubleRewardAnimationDuration = 0.6f;
    public const float DelayBetweenFlyingCurrency = 0.075f;
    public const float CurrencyStraightFlyDuration = 0.35f;
    public const float CurrencyBurstFlyDurationSecondPart = 0.6f;

    public static readonly Vector2 CurrencyBurstFlyDurationFirstPartRange = new(0.4f, 0.5f);
    public static readonly Vector2 CurrencyBurstFlyDelayRange = new(0.1f, 0.3f);
}
