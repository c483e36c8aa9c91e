namespace Slipline.Content.Maps;

/// <summary>A high wall behind the barrier, built panel by panel so that its posts flick past.</summary>
internal abstract record PanelWall(Side Side) : Scenery
{
    /// <summary>Metres from the asphalt to the wall's foot.</summary>
    protected const float Foot = 1.45f;

    public override void Build(Site site)
    {
        var stations = site.Road.Stations;
        foreach (var side in Site.Factors(Side))
            for (var i = stations.At(site.From); i < stations.At(site.To); i++)
            {
                var panel = new Panel(site.Road, side, i);
                site.Diorama.Shape(panel.Point(0, 0, 0), DrawDistance.Far, i, b => Draw(b, panel));
            }
    }

    protected abstract void Draw(PropBuilder b, Panel panel);

    /// <summary>The piece of wall between one station and the next.</summary>
    protected readonly record struct Panel(RoadLayout Road, int Side, int Station)
    {
        /// <param name="along">0 at this station, 1 at the next.</param>
        public Vector3 Point(float along, float beside, float up) =>
            Road.Point((Station + along) * Road.Stations.Step, Road.Beside(Side, beside), up);

        /// <summary>A face towards the road between two corners of the profile, each in metres beside the road and above it.</summary>
        public void Face(PropBuilder b, Vector2 low, Vector2 high, float from = 0, float to = 1)
        {
            // The shadow mesh faces the other way, since the sun shines on the wall's back.
            if (Side < 0 != b.IsShadow)
                (from, to) = (to, from);
            b.Sheet(Point(from, low.X, low.Y), Point(to, low.X, low.Y), Point(to, high.X, high.Y), Point(from, high.X, high.Y), 2.5f);
        }
    }
}

/// <summary>Ribbed panels in waves of green and blue, whose top leans over the road.</summary>
internal sealed record NoiseWall(Side Side) : PanelWall(Side)
{
    private const int PanelsPerColor = 3;

    private static readonly Vector2[] Profile = [new(Foot, -1), new(Foot, 2.6f), new(Foot, 5), new(Foot - 1.5f, 6.8f)];
    private static readonly uint[] Colors =
    [
        0x3C8C70,
        0x58A868,
        0x98C060,
        0xD8D070,
        0x98C060,
        0x58A868,
        0x3C8C70,
        0x348494,
        0x4078B0,
        0x348494,
    ];

    protected override void Draw(PropBuilder b, Panel panel)
    {
        var shade = panel.Station / PanelsPerColor;
        if (b.IsFar && panel.Station % PanelsPerColor != 0)
            return;
        var length = b.IsFar ? PanelsPerColor : 1;
        panel.Face(b.In(SurfaceKind.Ribbed, Colors[shade % Colors.Length]), Profile[0], Profile[1], to: length);
        panel.Face(b.In(SurfaceKind.Ribbed, Colors[(shade + 1) % Colors.Length]), Profile[1], Profile[2], to: length);
        panel.Face(b.In(SurfaceKind.Matt, panel.Station % 2 == 0 ? 0x78A4B4u : 0x84B0BC), Profile[2], Profile[3], to: length);
        if (b.IsFar)
            return;
        b.In(SurfaceKind.Matt, 0xD0D4D8).Bar(panel.Point(0, Foot, 0), panel.Point(0, Foot, Profile[2].Y), 0.13f, 3);
        b.Bar(panel.Point(0, Foot, Profile[2].Y), panel.Point(0, Profile[3].X, Profile[3].Y), 0.12f, 3);
    }
}

/// <summary>The walls of a sunken road, up to a parapet on the street above, with buttresses and wall lamps.</summary>
internal sealed record TrenchWall() : PanelWall(Side.Both)
{
    private const float ParapetTop = 1.2f;
    private const float PavementWidth = 14;

    protected override void Draw(PropBuilder b, Panel panel)
    {
        if (panel.Station % 2 != 0)
            return;
        var high = ParapetTop - panel.Point(1, 0, 0).Y;
        if (high < 0.9f)
            return;
        panel.Face(b.In(SurfaceKind.Stone, panel.Station % 4 == 0 ? 0xB4A48Cu : 0xAC9C88), new(Foot, 0), new(Foot, high - 0.7f), to: 2);
        panel.Face(b.In(SurfaceKind.Matt, 0xD0C8B8), new(Foot - 0.1f, high - 0.7f), new(Foot - 0.1f, high), to: 2);
        panel.Face(b, new(Foot - 0.1f, high), new(PavementWidth, high - ParapetTop), to: 2);
        b.In(SurfaceKind.Matt, 0xC4BCAC).Bar(panel.Point(0, Foot + 0.1f, 0), panel.Point(0, Foot + 0.1f, high + 0.3f), 0.5f, 4);
        if (high > 5)
            panel.Face(b.In(SurfaceKind.Neon, 0xFFD8A0), new(Foot - 0.2f, 3.6f), new(Foot - 0.25f, 3.85f), from: 0.8f, to: 1.2f);
    }
}
