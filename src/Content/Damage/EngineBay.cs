using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>What shows under a sprung bonnet: engine, radiator, strut tops and hoses. Only crushed cars have it.</summary>
/// <param name="halfWidth">Of the bonnet, in metres.</param>
/// <param name="back">The place of the bonnet's hinges along the car.</param>
internal sealed class EngineBay(Mesh car, float halfWidth, float back)
{
    private static readonly Color Aluminium = Color.Hex(0xB4B9BF);
    private static readonly Color Steel = Color.Hex(0x7C8188);
    private static readonly Color CamCover = Color.Hex(0xC2321E);
    private static readonly Color Rubber = Color.Hex(0x1C1D20);
    private static readonly Color Tank = Color.Hex(0xE6E4D8);
    private static readonly Color Battery = Color.Hex(0x26282D);
    private static readonly Color Cap = Color.Hex(0xF2B21C);

    /// <summary>Metres from the radiator's place to the tip of the nose.</summary>
    private const float NoseDepth = 0.16f;

    /// <summary>Metres by which a bonnet falls to its sides and its front.</summary>
    private const float Camber = 0.09f;

    /// <summary>
    /// Metres to either side within which the bonnet's height is measured. Where a flat bonnet has no corners there, the nearest
    /// count.
    /// </summary>
    private const float Sample = 0.2f;

    private readonly MeshBuilder _mesh = new();
    private readonly Vector3[] _lid =
    [
        .. car.Parts[(int)CarSlot.Paint]
            .Select(corner => car.Vertices[(int)corner].Position)
            .Where(place => place.Z > back && MathF.Abs(place.X) < halfWidth),
    ];

    /// <summary>A mesh with a single part.</summary>
    public Mesh Build()
    {
        AddEngine();
        AddStruts();
        AddRadiator();
        Box(Tank, new(0.68f, 0.5f), below: 0.07f, new(0.17f, 0.16f, 0.2f));
        Disc(Rubber, new(0.68f, 0.5f), below: 0.045f, radius: 0.035f);
        Box(Battery, new(-0.68f, 0.5f), below: 0.08f, new(0.2f, 0.18f, 0.26f));
        Disc(CamCover, new(-0.6f, 0.6f), below: 0.06f, radius: 0.025f);
        return _mesh.Build("engine bay");
    }

    private void AddEngine()
    {
        Box(Aluminium, new(0, 0.42f), below: 0.1f, new(0.5f, 0.22f, 0.46f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Box(CamCover, new(side * 0.25f, 0.42f), below: 0.06f, new(0.13f, 0.06f, 0.42f));
        Disc(Cap, new(0.25f, 0.56f), below: 0.035f, radius: 0.035f);
    }

    /// <summary>The tops of the front suspension and the brace between them.</summary>
    private void AddStruts()
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Disc(Steel, new(side * 0.8f, 0.2f), below: 0.06f, radius: 0.085f);
            Disc(Aluminium, new(side * 0.8f, 0.2f), below: 0.045f, radius: 0.04f);
        }
        Pipe(Aluminium, new(-0.8f, 0.2f), new(0.8f, 0.2f), below: 0.045f, radius: 0.02f);
    }

    private void AddRadiator()
    {
        Box(Rubber, new(0, 0.86f), below: 0.09f, new(halfWidth * 1.72f, 0.24f, 0.07f));
        Box(Steel, new(0, 0.86f), below: 0.07f, new(halfWidth * 1.88f, 0.035f, 0.1f));
        Pipe(Rubber, new(0.5f, 0.84f), new(0.2f, 0.62f), below: 0.07f, radius: 0.028f);
        Pipe(Rubber, new(-0.55f, 0.84f), new(-0.3f, 0.6f), below: 0.07f, radius: 0.028f);
    }

    private void Box(Color color, Vector2 at, float below, Vector3 size)
    {
        _mesh.Color = color;
        _mesh.Box(Under(at, below + size.Y / 2), size);
    }

    private void Disc(Color color, Vector2 at, float below, float radius)
    {
        const float Height = 0.12f;
        _mesh.Color = color;
        _mesh.Tube(Under(at, below + Height), Under(at, below), radius, radius);
    }

    private void Pipe(Color color, Vector2 from, Vector2 to, float below, float radius)
    {
        _mesh.Color = color;
        _mesh.Tube(Under(from, below), Under(to, below), radius, radius, sides: 6);
    }

    /// <summary>A point under the bonnet.</summary>
    /// <param name="at">From -1 at its left edge to 1 at the right one, and from 0 at the windscreen to 1 at the nose.</param>
    private Vector3 Under(Vector2 at, float below)
    {
        var along = float.Lerp(back, car.Max.Z - NoseDepth, at.Y);
        var reach = MathF.Max(Sample, _lid.Min(place => MathF.Abs(place.Z - along)));
        var lid = _lid.Where(place => MathF.Abs(place.Z - along) <= reach).Max(static place => place.Y) - Camber;
        return new(at.X * halfWidth, lid - below, along);
    }
}
