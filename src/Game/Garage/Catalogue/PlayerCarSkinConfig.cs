using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Config;

namespace Slipline.Game.Garage;

/// <summary>All that the game knows of a car that the player can own.</summary>
public sealed class PlayerCarSkinConfig
{
    /// <summary>The name in reports and logs.</summary>
    public required string CarName { get; init; }

    /// <summary>The name that the player reads.</summary>
    public required string CarGameName { get; init; }

    /// <summary>The car's number in every saved game: never change it, never use it twice.</summary>
    public required int SkinHash { get; init; }

    public Sprite? Icon { get; init; }

    /// <summary>Without any upgrades.</summary>
    public required int PerformancePoints { get; init; }
    public required CarTierLevel CarTierLevel { get; init; }

    public required string GameCarAddress { get; init; }
    public string? LiveryConfigAddress { get; init; }
    public bool HasLiveryConfigAddress => !string.IsNullOrEmpty(LiveryConfigAddress);

    public required AllStatsConfig AllStatsConfig { get; init; }

    /// <summary>How many pit stops a test drive costs.</summary>
    public IntAbVariants RvWatchCountToTestDriveAbVariants { get; init; } = new(1);

    /// <summary>The car's own way to start; without a sound it starts like all others.</summary>
    public AudioClip? CustomEngineStartSound { get; init; }
    public float CustomEngineStartDuration { get; init; }

    public float SuspensionDistance { get; init; } = 0.2f;
    public bool IsPaintable { get; init; } = true;

    /// <summary>A colour for each part that can be painted.</summary>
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
