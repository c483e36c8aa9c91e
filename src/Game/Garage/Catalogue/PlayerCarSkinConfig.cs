using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Config;

namespace Slipline.Game.Garage;

/// <summary>The data of a car that the player can own.</summary>
public sealed class PlayerCarSkinConfig
{
    /// <summary>Name in analytics and logs.</summary>
    public required string CarName { get; init; }

    /// <summary>Displayed name.</summary>
    public required string CarGameName { get; init; }

    /// <summary>Identifies the car in saved games: never change or reuse it.</summary>
    public required int SkinHash { get; init; }

    public Sprite? Icon { get; init; }

    /// <summary>Performance points without upgrades.</summary>
    public required int PerformancePoints { get; init; }
    public required CarTierLevel CarTierLevel { get; init; }

    public required string GameCarAddress { get; init; }
    public string? LiveryConfigAddress { get; init; }
    public bool HasLiveryConfigAddress => !string.IsNullOrEmpty(LiveryConfigAddress);

    public required AllStatsConfig AllStatsConfig { get; init; }

    /// <summary>Number of pit stops that a test drive costs.</summary>
    public IntAbVariants RvWatchCountToTestDriveAbVariants { get; init; } = new(1);

    /// <summary>Starter sound. Null for the common one.</summary>
    public AudioClip? CustomEngineStartSound { get; init; }
    public float CustomEngineStartDuration { get; init; }

    public float SuspensionDistance { get; init; } = 0.2f;
    public bool IsPaintable { get; init; } = true;

    /// <summary>Default colour of each paintable part.</summary>
    public required IReadOnlyList<ColorMaterialInfo> DefaultColors { private get; init; }
    public int DefaultColorsCount => DefaultColors.Count;

    public ColorMaterialInfo GetDefaultColorAt(int part) => DefaultColors[part];

    public required int DefaultRimSkinHash { get; init; }
    public required int DefaultWheelSkinHash { get; init; }
    public required ColorMaterialInfo DefaultRimColor { get; init; }

    public required ThirdPersonRigCameraConfigEntity RigCameraConfig { get; init; }
    public required DistantThirdPersonRigCameraConfigEntity DistantRigCameraConfig { get; init; }
    public required FirstPersonRigCameraConfigEntity FpvRigCameraConfig { get; init; }
}
