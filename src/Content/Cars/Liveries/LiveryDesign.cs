using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>How much a colour covers a place of the body, from 0 to 1. Places are metres from the ground under the car's middle.</summary>
public delegate float Pattern(Vector3 place);

/// <summary>Colours over the whole car, each in its pattern, the first one lowest.</summary>
public sealed record LiveryDesign(int Price, Color Base, params (Color Color, Pattern Cover)[] Layers)
{
    public CurrencyType Currency { get; init; } = CurrencyType.money;

    /// <summary>Of the texture, in pixels along the car.</summary>
    public int Width { get; init; } = 1024;

    private int Height => Width * 5 / 8;

    /// <summary>Pixels that the colours run on beyond the paint's edges, for smaller copies of the picture and the simpler car.</summary>
    private const int Margin = 24;

    /// <summary>The picture for one body: each of its pixels is asked where on the paint it will lie.</summary>
    public Texture Paint(Mesh body)
    {
        var (places, size, paint) = (new Vector3?[Width * Height], new Vector2(Width, Height), body.Parts[(int)CarSlot.Paint]);
        for (var i = 0; i < paint.Length; i += 3)
        {
            var (a, b, c) = (body.Vertices[paint[i]], body.Vertices[paint[i + 1]], body.Vertices[paint[i + 2]]);
            Rasterizer.Fill(
                a.Uv * size,
                b.Uv * size,
                c.Uv * size,
                Width,
                Height,
                (pixel, shares) =>
                {
                    // Mirrors and handles take the colour of the body next to them.
                    var place = shares.Blend(a.Position, b.Position, c.Position);
                    if (places[pixel] is not { } other || other.LengthSquared() > place.LengthSquared())
                        places[pixel] = place;
                }
            );
        }
        Spread(places);
        return Pictures.Paint(
            "livery",
            Width,
            Height,
            (u, v) =>
            {
                var color = Base;
                if (places[(int)(v * Height) * Width + (int)(u * Width)] is not { } place)
                    return color;
                foreach (var layer in Layers)
                    color = Color.Lerp(color, layer.Color, Math.Clamp(layer.Cover(place), 0, 1));
                return color;
            }
        );
    }

    private void Spread(Vector3?[] places)
    {
        var waiting = new Queue<(int Pixel, int Steps)>(
            Enumerable.Range(0, places.Length).Where(i => places[i] != null).Select(static i => (i, 0))
        );
        while (waiting.TryDequeue(out var from))
            foreach (var next in (ReadOnlySpan<int>)[from.Pixel - 1, from.Pixel + 1, from.Pixel - Width, from.Pixel + Width])
            {
                if (next < 0 || next >= places.Length || places[next] != null)
                    continue;
                places[next] = places[from.Pixel];
                if (from.Steps < Margin)
                    waiting.Enqueue((next, from.Steps + 1));
            }
    }
}
