using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Ui;
using Slipline.Game.World;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A preview of the chosen traffic: a road from above, with cars. Lengths are canvas units.</summary>
public sealed class TrafficPreview : UiComponent, IUpdate
{
    private const float LaneHeight = 100;
    private const float Median = 22;
    private const float Verge = 34;
    private const float Offstage = 260;
    private const int PlacesInLane = 11;

    /// <summary>Cars in a lane at moderate density. The preview exaggerates: the presets' factors are squared.</summary>
    private const float UsualCars = 4.6f;
    private const float OuterSpeed = 190;
    private const float InnerSpeed = 250;
    private const float ChangeRate = 7;

    private static readonly Color[] Paints =
    [
        Color.Hex(0xD5D9DE),
        Color.Hex(0x3F74B5),
        Color.Hex(0x8B929B),
        Color.Hex(0xB8392F),
        Color.Hex(0xE9B62B),
        Color.Hex(0x3E8A6C),
        Color.Hex(0xC9BFA9),
    ];

    private readonly List<Lane> _lanes = [];
    private TrafficPresetConfigEntity _presets = null!;
    private bool _isSettled;

    public required ISegmentButtonsBlock Densities { get; init; }
    public required ISegmentButtonsBlock Speeds { get; init; }
    public required float Loop { get; init; }

    public static Image Build(float width, ISegmentButtonsBlock densities, ISegmentButtonsBlock speeds)
    {
        const float edge = Median / 2 + 2 * LaneHeight;
        var stage = Element("Stage", new ClipArea()).Filling();
        var road = Element(
                "Road",
                new Image
                {
                    Color = Color.Hex(0x2A2C37),
                    ColorBelow = Color.Hex(0x1C1D26),
                    Radius = 16,
                }
            )
            .Sized(width, 2 * (edge + Verge))
            .With(stage);
        var preview = road.SceneObject.Add(
            new TrafficPreview
            {
                Densities = densities,
                Speeds = speeds,
                Loop = width + 2 * Offstage,
            }
        );
        foreach (var way in (int[])[1, -1])
        {
            stage.With(Stripe(Theme.Coin, width, 0, way * 6), Stripe(Theme.QuietText, width, 0, way * edge));
            for (var x = -width / 2 + 60; x < width / 2; x += 166)
                stage.With(Stripe(Theme.FaintText, 70, x, way * (edge - LaneHeight)));
        }
        foreach (var way in (int[])[1, -1])
        foreach (var line in (RoadLine[])[RoadLine.Line1, RoadLine.Line2])
            preview.AddLane(stage, line, way, way * (edge - ((int)line + 0.5f) * LaneHeight));
        return road.With(Outline(Theme.Line, 16, 2).Filling());
    }

    public void SetDependencies(IStaticDataProvider staticData) => _presets = staticData.GetCustomTrafficConfig();

    public void Update()
    {
        if (!Densities.HasSelection || !Speeds.HasSelection)
            return;
        var seconds = Host.Clock.UnscaledDeltaTime;
        var change = _isSettled ? 1 - MathF.Exp(-ChangeRate * seconds) : 1;
        _isSettled = true;
        var cars = MathF.Round(
            UsualCars / MathF.Pow(_presets.GetDistanceMultiplierForPreset((TrafficDensityPreset)Densities.SelectionIndex), 2)
        );
        var speeds = _presets.GetRoadSpeedConfigForPreset((TrafficSpeedPreset)Speeds.SelectionIndex);
        foreach (var lane in _lanes)
        {
            var speed =
                (lane.Line == RoadLine.Line1 ? OuterSpeed : InnerSpeed) * MathF.Pow(speeds.GetSpeedMultiplierForRoadLine(lane.Line), 2);
            lane.Speed = float.Lerp(lane.Speed, speed, change);
            lane.Driven = (lane.Driven + lane.Speed * seconds) % Loop;
            for (var i = 0; i < lane.Cars.Length; i++)
            {
                // Each further car takes a place far from those before it.
                var (car, place) = (lane.Cars[i], i * 4 % PlacesInLane);
                car.Alpha = float.Lerp(car.Alpha, i < cars ? 1 : 0, change);
                car.RectTransform.AnchoredPosition = car.RectTransform.AnchoredPosition with
                {
                    X = lane.Way * ((lane.Driven + place * Loop / PlacesInLane) % Loop - Loop / 2),
                };
            }
        }
    }

    protected override void OnEnabled() => _isSettled = false;

    private void AddLane(UiComponent stage, RoadLine line, int way, float y)
    {
        var number = _lanes.Count;
        var cars = Enumerable
            .Range(0, PlacesInLane)
            .Select(i =>
                Car(Paints[(i * 3 + number * 2) % Paints.Length], way, isLorry: line == RoadLine.Line1 && (i + number) % 4 == 1)
                    .At(Anchor.Center, 0, y + i % 3 * 4 - 4)
            )
            .ToArray();
        stage.With(cars);
        _lanes.Add(new Lane(line, way, cars) { Driven = number * 0.37f * Loop });
    }

    private static Image Stripe(Color color, float length, float x, float y) => Box(color, 0).Sized(length, 4).At(Anchor.Center, x, y);

    private static CanvasGroup Car(Color paint, int way, bool isLorry)
    {
        var (length, width) = isLorry ? (168f, 66f) : (118f, 54f);
        var (beam, glass, nose) = (Color.Hex(0xFFF1D6, 0.2f), Color.Hex(0x14171F), length / 2);
        var (behind, before) = way > 0 ? (beam, beam.WithAlpha(0)) : (beam.WithAlpha(0), beam);
        var car = Layers(
            Put(
                Element(
                    "Beam",
                    new Image
                    {
                        Color = behind,
                        ColorBelow = before,
                        ShadesSideways = true,
                        Radius = 22,
                    }
                ),
                110,
                width + 6,
                nose + 44
            ),
            Put(
                Element(
                    "Body",
                    new Image
                    {
                        Color = paint,
                        Radius = isLorry ? 10 : 19,
                        Shadow = new(Color.Hex(0x000000, 0.5f), 10, new(0, -4)),
                    }
                ),
                length,
                width,
                0
            )
        );
        if (isLorry)
            car.With(Put(Box(glass, 4), 11, width - 12, nose - 15), Put(Box(Color.Hex(0xE4E6EA), 4), length - 46, width + 2, -23));
        else
            car.With(Put(Box(glass, 14), 72, width - 10, -7), Put(Box(paint, 7), 40, width - 13, -10));
        foreach (var side in (int[])[1, -1])
            car.With(
                Put(Box(Color.Hex(0xFFF6E0), 3), 6, 12, nose - 5, side * (width / 2 - 14)),
                Put(
                    Element(
                        "Tail light",
                        new Image
                        {
                            Color = Color.Hex(0xFF3B2E),
                            Radius = 2,
                            Shadow = new(Color.Hex(0xFF2A1C, 0.7f), 9),
                        }
                    ),
                    5,
                    13,
                    3 - nose,
                    side * (width / 2 - 14)
                )
            );
        return car.Sized(length, width);

        Image Put(Image part, float along, float across, float ahead, float aside = 0) =>
            part.Sized(along, across).At(Anchor.Center, way * ahead, aside);
    }

    /// <param name="Way">The direction: 1 to the right, -1 to the left.</param>
    private sealed record Lane(RoadLine Line, int Way, CanvasGroup[] Cars)
    {
        public float Speed { get; set; }
        public float Driven { get; set; }
    }
}
