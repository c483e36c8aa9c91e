/*
 * Names the keys for the single values of an IStaticDataProvider, grouped by the getter that finds
 * them: GetInt, GetFloat or GetVector3. Each text must equal the Key of an entry in the asset,
 * including its case, so a key has to be renamed in both places together.
 */
using System.Globalization;

namespace Slipline.Game.Config;

/// <summary>The keys of single values in the static data.</summary>
public static class StaticDataKeys
{
    // Integers
    public const string DefaultMoneyCount = "default_money_count";
    public const string DefaultGemsCount = "default_gems_count";
    public const string AdBreakMoney = "ad_break_money";
    public const string PaintPrice = "paint_price";
    public const string ApplySuspensionPrice = "apply_suspension_price";

    // Floats
    public const string Countdown = "countdown";
    public const string CountdownDelay = "countdown_delay";
    public const string HitDamageMultiplier = "hit_damage_multiplier";
    public const string MinHitDamage = "min_hit_damage";
    public const string MaxHitDamage = "max_hit_damage";
    public const string CloseCallDuration = "close_call_duration";
    public const string CloseCallReward = "close_call_reward";
    public const string CloseCallIncreaseMultiplier = "close_call_increase_multiplier";
    public const string TravelDistanceForRevive = "travel_dist_for_revive";
    public const string DistanceBetweenPvpCarPreview = "dist_between_pvpCar_preview";

    // Vectors
    public const string MenuCarPosition = "menu_car_pos";
    public const string MenuCarRotation = "menu_car_rot";

    /// <summary>
    /// Index 2 gives "bot2_spawn_offset", so the data needs a vector for each bot index in use. The
    /// invariant culture makes the key independent of the system's language.
    /// </summary>
    public static string BotSpawnOffset(int botIndex) => string.Create(CultureInfo.InvariantCulture, $"bot{botIndex}_spawn_offset");
}
