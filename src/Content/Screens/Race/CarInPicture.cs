using Slipline.Engine.Cameras;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Finds where a car is seen in the picture.</summary>
internal static class CarInPicture
{
    /// <summary>The part of the screen, from its centre, that a car covers.</summary>
    /// <param name="roof">The middle of its upper side.</param>
    public static Rect Bounds(Vector2 screen, ViewCamera camera, Vector3 roof, Vector3 forward, Vector3 size)
    {
        var (ahead, right) = (forward * (size.Z / 2), Vector3.Cross(Vector3.UnitY, forward) * (size.X / 2));
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var place = roof + ((corner & 1) == 0 ? ahead : -ahead) + ((corner & 2) == 0 ? right : -right);
            if ((corner & 4) == 0)
                place.Y -= size.Y;
            var seen = camera.ToViewport(place, screen.X / screen.Y);
            if (seen.Z <= 0)
                continue;
            var point = new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * screen;
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        var picture = new Rect(-screen / 2, screen);
        return min.X < max.X ? Rect.Between(min, max).CutBy(picture) : default;
    }
}
