/*
 * Shows the car's speed in a large label and its gear and revs in a smaller one above the lower
 * right corner. Build makes the canvas and both labels; LateUpdate then rewrites them from the
 * controller.
 */
using System.Globalization;
using Slipline.Content.Fonts;
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Content.TestStrip;

/// <summary>Speed, gear and revs of the test car, in the corner of the screen.</summary>
internal sealed class TestDials(Torvik_CarControllerV3 car, Label speed, Label details) : Component, ILateUpdate
{
    /// <summary>
    /// Reused for both labels, one after the other, so no string is made each frame. The longer
    /// text takes 24 characters besides the revs; a text that does not fit leaves length at 0 and
    /// the label empty.
    /// </summary>
    private readonly char[] _text = new char[32];

    public static SceneObject Build(Torvik_CarControllerV3 car)
    {
        var canvas = Canvas.Create("Dials", 10).SceneObject;
        canvas.Add(new TestDials(car, Write(100, 140, GameFonts.Display, Color.White), Write(64, 34, GameFonts.Strong, Color.Hex(0xD9FF00))));
        return canvas;

        Label Write(float bottom, float size, Font font, Color color)
        {
            var place = new RectTransform();
            var label = new SceneObject("Reading", canvas, place).Add(new Label { Font = font, Size = size, Color = color, Align = TextAlign.Right, Shadow = new Shadow(Color.Black, 0.2f) });
            place.Set(new(1, 0), new(1, 0), new(1, 0), new(-72, bottom), new(600, size));
            return label;
        }
    }

    public void LateUpdate()
    {
        _text.AsSpan().TryWrite(CultureInfo.InvariantCulture, $"{car.SpeedKmh:0}", out var length);
        speed.SetText(_text.AsSpan(0, length));
        // Adds the gear to the character '0', which gives a digit only for 0 to 9.
        var gear = car.IsReverse ? 'R' : (char)('0' + car.CurrentGear);
        _text.AsSpan().TryWrite(CultureInfo.InvariantCulture, $"km/h     gear {gear}     {car.EngineRPM / 100 * 100} rpm", out length);
        details.SetText(_text.AsSpan(0, length));
    }
}
