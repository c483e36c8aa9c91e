using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>Somebody in a traffic car, as printed on its windows. Places are in metres, with the middle of the face as the origin.</summary>
public sealed record Occupant(Color Skin, Color Hair, Color Shirt)
{
    private const float Edge = 0.007f;

    /// <summary>Seen from above, a slanted windscreen draws people out upward. They are printed broader than they are.</summary>
    private const float Breadth = 1.12f;

    /// <summary>They are printed lower than they are.</summary>
    private const float Height = 0.9f;

    private static readonly Color Shade = Color.Hex(0x120E0C);
    private static readonly Color Frames = Color.Hex(0x0A0B0E);

    public bool HasSunglasses { get; init; }
    public bool HasLongHair { get; init; }

    /// <summary>The colour of a cap with a peak.</summary>
    public Color? Cap { get; init; }

    /// <param name="wheelY">The height of the steering wheel's upper edge.</param>
    /// <param name="lean">Metres by which the picture leans aside on each metre of its height.</param>
    public Ink[] FromFront(float x, float y, float wheelY, float lean)
    {
        return
        [
            .. HasLongHair ? [new Ink(Hair, At(Shapes.Box(0, -0.035f, 0.205f, 0.25f, 0.08f)), Edge)] : (Ink[])[],
            // Shoulders and neck, with a belt over them.
            new(
                Shirt * 0.75f,
                At(Shapes.Area(0.05f, -0.19f, -0.5f, -0.17f, -0.225f, -0.05f, -0.165f, 0.05f, -0.165f, 0.17f, -0.225f, 0.19f, -0.5f)),
                Edge
            ),
            new(
                Shirt,
                At(Shapes.Area(0.03f, -0.11f, -0.5f, -0.13f, -0.22f, -0.04f, -0.18f, 0.04f, -0.18f, 0.13f, -0.22f, 0.11f, -0.5f)),
                0.05f
            ),
            new(Skin * 0.6f, At(Shapes.Area(0.012f, -0.035f, -0.08f, -0.035f, -0.155f, 0, -0.185f, 0.035f, -0.155f, 0.035f, -0.08f)), Edge),
            new(Frames, At(Shapes.Line(0.035f, 0.15f, -0.17f, -0.1f, -0.5f)), Edge),
            // Ears, face and the shade on one side of it.
            new(Skin * 0.7f, At(Shapes.Box(0, -0.005f, 0.172f, 0.05f, 0.02f)), Edge),
            new(Skin, At(Face), Edge),
            new(Shade.WithAlpha(0.35f), At(Shapes.Box(0.085f, -0.02f, 0.07f, 0.3f).Within(Face)), 0.03f),
            new(
                Hair,
                At(
                    Shapes
                        .Circle(0, 0.028f, 0.09f)
                        .Without(Shapes.Area(0.03f, -0.03f, 0.02f, 0.035f, 0.025f, 0.035f, -0.2f, -0.035f, -0.2f))
                ),
                Edge
            ),
            // Brows, eyes, nose and mouth.
            .. HasSunglasses
                ?
                [
                    new(
                        Frames,
                        At(Shapes.Box(-0.034f, 0.006f, 0.054f, 0.038f, 0.014f).And(Shapes.Box(0.034f, 0.006f, 0.054f, 0.038f, 0.014f))),
                        Edge
                    ),
                    new(Frames, At(Shapes.Line(0.009f, -0.078f, 0.016f, 0.078f, 0.016f)), Edge),
                    new(
                        Color.Hex(0x566474),
                        At(Shapes.Line(0.008f, -0.046f, 0.012f, -0.03f, 0.014f).And(Shapes.Line(0.008f, 0.022f, 0.012f, 0.038f, 0.014f)))
                    ),
                ]
                : (Ink[])
                    [
                        new(Shade.WithAlpha(0.8f), At(Pair(Shapes.Line(0.010f, 0.018f, 0.027f, 0.048f, 0.027f))), Edge),
                        new(Shade, At(Pair(Shapes.Box(0.032f, 0.004f, 0.022f, 0.014f, 0.006f))), Edge),
                    ],
            new(Shade.WithAlpha(0.5f), At(Shapes.Area(0.004f, 0.002f, 0.005f, 0.016f, -0.032f, -0.012f, -0.034f)), Edge),
            new(Color.Hex(0x5A2A24), At(Shapes.Line(0.011f, -0.022f, -0.062f, 0.022f, -0.062f)), Edge),
            .. Cap is { } cap
                ?
                [
                    new(cap, At(Shapes.Circle(0, 0.035f, 0.094f).Within(static at => 0.04f - at.Y)), Edge),
                    new(cap * 0.55f, At(Shapes.Line(0.022f, -0.075f, 0.043f, 0, 0.036f, 0.075f, 0.043f)), Edge),
                ]
                : (Ink[])[],
            .. Wheel(x, wheelY),
        ];

        Shape At(Shape shape) => at => shape(new((at.X - x + lean * (at.Y - y)) / Breadth, (at.Y - y) / Height));
    }

    /// <summary>Somebody who looks towards +x, dim behind tinted glass.</summary>
    public Ink[] FromSide(float x, float y, bool drives)
    {
        var torso = Shapes.Line(0.21f, -0.05f, -0.29f, 0.03f, -0.6f);
        var arms = Shapes.Line(0.085f, -0.02f, -0.26f, 0.20f, -0.34f, 0.36f, -0.24f);
        var head = Shapes.Line(0.085f, -0.015f, -0.05f, -0.04f, -0.17f).And(Profile);
        var hair = Shapes.Circle(-0.018f, 0.028f, 0.094f).Without(Shapes.Area(0.02f, 0.03f, 0.03f, 0.1f, 0.03f, 0.1f, -0.1f, 0, -0.1f));
        return
        [
            new(Dim(Shirt), torso.Moved(x, y), Edge),
            new(Dim(Skin), head.Moved(x, y), Edge),
            new(Dim(Cap ?? Hair) * 0.7f, hair.Moved(x, y), Edge),
            .. drives
                ?
                [
                    new Ink(Dim(Shirt) * 1.2f, arms.Moved(x, y), Edge),
                    new Ink(Frames, Shapes.Line(0.03f, 0.36f, -0.12f, 0.46f, -0.42f).Moved(x, y), Edge),
                ]
                : (Ink[])[],
        ];
    }

    /// <summary>A colour behind tinted glass. The sky in the glass takes on the hue that lies under it: skin would turn orange.</summary>
    private static Color Dim(Color color) => Color.Lerp(color * 0.75f, Color.Hex(0x3C424A), 0.6f);

    /// <summary>The rim of the steering wheel with both hands on it.</summary>
    private Ink[] Wheel(float x, float top) =>
        [
            new(Frames, Shapes.Ring(x, top - 0.17f, 0.17f, 0.03f), Edge),
            new(Skin * 0.9f, Pair(Shapes.Line(0.05f, 0.135f, -0.055f, 0.15f, -0.085f)).Moved(x, top), Edge),
        ];

    private static Shape Face =>
        Shapes.Area(
            0.03f,
            -0.04f,
            0.07f,
            -0.047f,
            0.01f,
            -0.042f,
            -0.045f,
            -0.018f,
            -0.078f,
            0.018f,
            -0.078f,
            0.042f,
            -0.045f,
            0.047f,
            0.01f,
            0.04f,
            0.07f
        );

    private static Shape Profile =>
        Shapes.Area(
            0.004f,
            0.066f,
            0.065f,
            0.078f,
            0.03f,
            0.073f,
            0.012f,
            0.098f,
            -0.022f,
            0.078f,
            -0.030f,
            0.084f,
            -0.05f,
            0.076f,
            -0.065f,
            0.078f,
            -0.088f,
            0.04f,
            -0.102f,
            -0.012f,
            -0.07f,
            -0.022f,
            -0.01f,
            0.015f,
            0.01f,
            0.02f,
            0.05f
        );

    private static Shape Pair(Shape shape) => shape.And(shape.Mirrored());
}
