using Slipline.Content.Cameras;
using Slipline.Content.Painting;
using Slipline.Content.Sounds;
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>A car that the player can own, with its shape, stats and prices.</summary>
/// <param name="Hash">Identifies the car in saved games: never change it, never use it twice.</param>
/// <param name="Price">In money.</param>
public sealed record PlayerCar(int Hash, CarBlueprint Shape, CarTierLevel Class, int Points, int Price)
{
    public const int Upgrades = 5;

    private const float FirstUpgradeBase = 500;
    private const float FirstUpgradeShare = 0.04f;
    private const float DearerPerStep = 1;

    /// <summary>Metres. The chase cameras rise with the part of the roof above this height, to show the road just ahead.</summary>
    private const float LowRoof = 1.15f;

    /// <summary>Metres by which the chase cameras rise for each metre of that part.</summary>
    private const float CameraRisePerRoof = 1.6f;

    /// <summary>The starting sound has settled to the idle by then, and the live engine sound takes over.</summary>
    private const float EngineStartSeconds = 1.9f;

    /// <summary>The stats that change how the car drives. The others have no upgrades for sale and give no points.</summary>
    public static readonly IReadOnlyList<StatType> SoldUpgrades = [StatType.MaxSpeed, StatType.Torque, StatType.Brake];

    /// <summary>Each stat as bought and with all upgrades.</summary>
    public required (int Bought, int Full) MaxSpeed { get; init; }
    public required (int Bought, int Full) Torque { get; init; }
    public required (int Bought, int Full) Stability { get; init; }
    public required (int Bought, int Full) Brake { get; init; }
    public required (int Bought, int Full) Weight { get; init; }
    public (int Bought, int Full) Hp { get; init; } = (100, 150);

    /// <summary>
    /// Saved games name a livery by its place here: add new ones at the end, and never remove or move one. The store shows up to three.
    /// </summary>
    public required LiveryDesign[] Liveries { get; init; }

    /// <summary>The car is won in the campaign and not sold. Its price still sets the prices of its upgrades.</summary>
    public bool IsPrize { get; init; }

    /// <summary>The player can paint the accent slot too. False for cars with too little of it.</summary>
    public bool HasAccentPaint { get; init; } = true;

    public string Name => Shape.Name;
    public string Key => "cars/" + Shape.Name.ToLowerInvariant().Replace(' ', '-');
    public string LiveryKey => Key + "/liveries";

    /// <summary>For cards and lists.</summary>
    public BakedPicture Picture =>
        new(Key, BakedCar.Workshop, () => CarPainter.FromTheFront(CarTemplate.Build(Shape, BakedCar.Make(Shape)), scale: IsPrize ? 3 : 1));
    public IEnumerable<BakedLivery> BakedLiveries => Liveries.Select((_, i) => new BakedLivery(this, i));

    /// <summary>The length of a car decides how far away the cameras stay, and its roof how high.</summary>
    public PlayerCarSkinConfig ToConfig(Sprite icon)
    {
        var length = Shape.Body.Front - Shape.Body.Back;
        var overRoof = MathF.Max(0, Shape.Cabin.Top - LowRoof) * CameraRisePerRoof;
        var setup = CarSetups.Of(this);
        var paint = new ColorMaterialInfo(Shape.Paint, 0, CarLook.PaintSmoothness);
        var accent = new ColorMaterialInfo(Shape.Accent, 0, CarLook.AccentSmoothness);
        return new()
        {
            CarName = Shape.Name,
            CarGameName = Shape.Name,
            SkinHash = Hash,
            Icon = icon,
            PerformancePoints = Points,
            CarTierLevel = Class,
            GameCarAddress = Key,
            LiveryConfigAddress = LiveryKey,
            AllStatsConfig = new(
                Stat(StatType.MaxSpeed, MaxSpeed, gain: 11),
                Stat(StatType.Torque, Torque, gain: 11),
                Stat(StatType.Brake, Brake, gain: 7),
                Stat(StatType.Stability, Stability),
                Stat(StatType.Weight, Weight),
                Stat(StatType.Hp, Hp)
            ),
            RvWatchCountToTestDriveAbVariants = new IntAbVariants(1),
            CustomEngineStartSound = GameSounds.Load($"car/start-{setup.Engine.Name}"),
            CustomEngineStartDuration = EngineStartSeconds,
            SuspensionDistance = setup.Travel,
            DefaultColors = HasAccentPaint ? [paint, accent] : [paint],
            DefaultRimSkinHash = RimList.HashOf(Shape.Rims[0]),
            DefaultWheelSkinHash = TyreList.All[0].Hash,
            DefaultRimColor = RimList.PaintOf(Shape.Rims[0]),
            RigCameraConfig = new(55, length * 0.3f + 4.9f, 1.15f + overRoof),
            DistantRigCameraConfig = new(54, length * 0.3f + 7.3f, 1.3f + overRoof),
            FpvRigCameraConfig = new(RaceCameras.SeatFieldOfView),
        };
    }

    /// <summary>The price of each upgrade step, which rises with the step and with the car's price.</summary>
    public int[] UpgradePrices(StatType type)
    {
        var first = (FirstUpgradeBase + Price * FirstUpgradeShare) * (type == StatType.Brake ? 0.6f : 1);
        return [.. Enumerable.Range(0, Upgrades).Select(step => (int)MathF.Round(first * (1 + step * DearerPerStep) / 50) * 50)];
    }

    private StatConfigEntity Stat(StatType type, (int Bought, int Full) ends, int gain = 0) =>
        new(type)
        {
            Values =
            [
                .. Enumerable.Range(0, Upgrades + 1).Select(i => (int)MathF.Round(float.Lerp(ends.Bought, ends.Full, i / (float)Upgrades))),
            ],
            UpgradeCurrency = CurrencyType.money,
            UpgradePrices = UpgradePrices(type),
            PpPerUpgrades = [.. Enumerable.Range(0, Upgrades).Select(i => gain == 0 ? 0 : gain + i / 2)],
        };
}
