namespace Slipline.Game.Config;

/// <summary>The keys of the remote configuration with their default values.</summary>
public static class RemoteConfigKeys
{
    /// <summary>Enables achievements and daily missions.</summary>
    public const string MissionsEnabled = "missions_enabled";
    public const bool MissionsEnabledDefaultValue = false;

    /// <summary>Variant of a new player's first car and starting money.</summary>
    public const string DefaultCarIndex = "abX_default_car";
    public const int DefaultCarIndexDefaultValue = 0;

    /// <summary>Variant of the order of the cars in the store.</summary>
    public const string CarsOrderIndex = "abX_cars_order";
    public const int CarsOrderIndexDefaultValue = 0;

    /// <summary>Variant of the car prices.</summary>
    public const string CarsPriceIndex = "abX_cars_price_index";
    public const int CarsPriceIndexDefaultValue = 0;

    /// <summary>Variant of the price of a test drive.</summary>
    public const string TestDriveAdsWatchCountIndex = "abX_test_drive_rvs";
    public const int TestDriveAdsWatchCountIndexDefaultValue = 0;

    /// <summary>Variant of the prices of rims and wheels.</summary>
    public const string RimsPriceIndex = "abX_rims_price_index";
    public const int RimsPriceIndexDefaultValue = 0;

    /// <summary>Variant of the amounts in the shop's packs and offers.</summary>
    public const string IapRewardsIndex = "abX_iap_rewards_index";
    public const int IapRewardsIndexDefaultValue = 0;

    /// <summary>Variant of the numbers in the static data.</summary>
    public const string StaticDataIndex = "abX_static_data_index";
    public const int StaticDataIndexDefaultValue = 0;

    /// <summary>Variant of the battle's traffic. All variants but 0 have less traffic for faster cars.</summary>
    public const string TrafficComplexityIndex = "abX_traffic";
    public const int TrafficComplexityIndexDefaultValue = 1;

    /// <summary>Variant of the opponents' behaviour.</summary>
    public const string PvpBotAIConfigIndex = "abX_ai_config_index";
    public const int PvpBotAIConfigIndexDefaultValue = 0;

    /// <summary>Variant of the race cameras.</summary>
    public const string CameraVariantIndex = "abX_camera_variant";
    public const int CameraVariantIndexDefaultValue = 0;

    /// <summary>Uses the second variant of the maps that have one.</summary>
    public const string AbRaceMapsMapEnabled = "abX_new_map";
    public const bool AbRaceMapsMapEnabledDefaultValue = false;

    /// <summary>Not used yet.</summary>
    public const string MapXpVariant = "abX_map_modes_xp";
    public const int MapXpVariantDefaultValue = 0;

    /// <summary>The name of the running A/B test, sent with every analytics event.</summary>
    public const string AbVersion = "ab_test";
    public const string AbVersionDefaultValue = "undefined";

    /// <summary>The number of started races after which the game asks for a review.</summary>
    public const string AppReviewGameAttemptsCount = "app_review_game_attempts";
    public const int AppReviewGameAttemptsCountDefaultValue = 5;

    /// <summary>Announces a break before an ad.</summary>
    public const string AdBreakEnabled = "ad_break_enabled";
    public const bool AdBreakEnabledDefaultValue = false;

    /// <summary>Not used yet.</summary>
    public const string OnlineEnabled = "online_enabled";
    public const bool OnlineEnabledDefaultValue = true;

    /// <summary>Enables the preview in the car store.</summary>
    public const string CarPreviewEnabled = "car_preview_enabled";
    public const bool CarPreviewEnabledDefaultValue = false;

    /// <summary>The shortest time between ads between races, in seconds.</summary>
    public const string InterstitialCooldown = "inters_cooldown";
    public const int InterstitialCooldownDefaultValue = 60;

    /// <summary>The shortest time from a rewarded ad to an ad between races, in seconds.</summary>
    public const string RewardedCooldown = "rv_cooldown";
    public const int RewardedCooldownDefaultValue = 90;

    /// <summary>The duration of a battle in seconds.</summary>
    public const string BattleDuration = "battle_duration";
    public const float BattleDurationDefaultValue = 99;

    /// <summary>The speed factor at which the player's bar drains in a battle.</summary>
    public const string PlayerBattleDecreaseMultiplier = "player_battle_decrease_mult";
    public const float PlayerBattleDecreaseMultiplierDefaultValue = 1;

    /// <summary>The speed factor at which the opponent's bar drains in a battle.</summary>
    public const string BotBattleDecreaseMultiplier = "bot_battle_decrease_mult";
    public const float BotBattleDecreaseMultiplierDefaultValue = 1;

    /// <summary>Makes battle opponents ghosts unless the player has chosen otherwise.</summary>
    public const string BattleGhost = "battle_ghost";
    public const bool BattleGhostDefaultValue = false;

    /// <summary>Lets the player choose ghost opponents. Without it there are none.</summary>
    public const string BattleGhostSettingsEnabled = "battle_ghost_settings";
    public const bool BattleGhostSettingsEnabledDefaultValue = true;

    /// <summary>Not used yet.</summary>
    public const string TestDriveBattleEventEnabled = "car_event_enabled";
    public const bool TestDriveBattleEventEnabledDefaultValue = true;

    /// <summary>Variant of the campaign.</summary>
    public const string EliminationRaceModeAbVariant = "elimination_race_mode_variant";
    public const int EliminationRaceModeAbVariantDefaultValue = 0;

    /// <summary>Variant of the rewards of free ride.</summary>
    public const string FreeRideModeAbVariant = "free_ride_mode_variant";
    public const int FreeRideModeAbVariantDefaultValue = 0;

    /// <summary>Variant of the traffic-weaving events.</summary>
    public const string TrafficWeaveEventConfigIndex = "traffic_weave_config_index";
    public const int TrafficWeaveEventConfigIndexDefaultValue = 0;

    /// <summary>Variant of the drift events.</summary>
    public const string DriftEventConfigIndex = "drift_event_config_index";
    public const int DriftEventConfigIndexDefaultValue = 0;

    /// <summary>The oldest version of the game that can still be played.</summary>
    public const string MinVersionKey = "min_version";
    public const int MinVersionDefaultValue = 0;

    /// <summary>The web page with the newest version.</summary>
    public const string StorePageKey = "store_page";
    public const string StorePageDefaultValue = "";

    /// <summary>The address of the privacy policy. Without one the settings have no link to it.</summary>
    public const string PrivacyPageKey = "privacy_page";
    public const string PrivacyPageDefaultValue = "";
}
