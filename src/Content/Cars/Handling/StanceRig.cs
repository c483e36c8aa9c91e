using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Makes a mounted car's stance adjustable. It measures on the body's mesh how much room the wheels have.</summary>
public static class StanceRig
{
    /// <summary>Metres by which a wheel may tuck in.</summary>
    private const float MaxTuck = 0.05f;

    /// <summary>Metres that stay between the body and the ground.</summary>
    private const float MinGroundClearance = 0.045f;

    /// <summary>Metres that a spring keeps for bumps.</summary>
    private const float MinBumpTravel = 0.045f;

    private const float Step = 0.005f;

    public static CarStance Add(SceneObject car, PlayerCar card)
    {
        var model = car.Require<CarModel>();
        var controller = car.Require<Torvik_CarControllerV3>();
        return car.Add(
            new CarStance
            {
                Model = model,
                Front = Axle(card, model, model.Wheels[1], [controller.FrontLeftWheelCollider, controller.FrontRightWheelCollider]),
                Rear = Axle(card, model, model.Wheels[3], [controller.RearLeftWheelCollider, controller.RearRightWheelCollider]),
            }
        );
    }

    private static CarStance.Axle Axle(PlayerCar card, CarModel model, CarWheel rightWheel, ICarControllerWheel[] wheels)
    {
        var body = model.Shell.Mesh!;
        var hub = rightWheel.Hub.Transform.LocalPosition;
        var surface = MeasureArch(body, hub, rightWheel.Radius + card.Shape.Wheels.Gap);
        var arch = new WheelArch(rightWheel.Radius, rightWheel.Width, surface, HeadroomOver(rightWheel, body));
        var bumpTravel = wheels[0].WheelColliderTransform.LocalPosition.Y - hub.Y;
        var limit = MathF.Min(body.Min.Y - MinGroundClearance, bumpTravel - MinBumpTravel);
        limit = MathF.Min(limit, arch.Headroom);
        var drop = 0f;
        while (drop + Step <= limit && arch.FitOffset(0, 0, drop + Step) >= -MaxTuck)
            drop += Step;
        var travel = CarSetups.Of(card).Travel;
        return new(wheels, arch, travel, travel - drop);
    }

    /// <summary>From the inner edge of the tread up to the paint of a low bonnet.</summary>
    private static float HeadroomOver(CarWheel rightWheel, Mesh body)
    {
        var paint = TrianglesNear(body, [body.Parts[(int)CarSlot.Paint]], rightWheel.Hub.Transform.LocalPosition, rightWheel.Radius * 1.5f);
        var fromAbove = paint.ConvertAll(static t => (FromAbove(t.A), FromAbove(t.B), FromAbove(t.C)));
        var innerEdge = -rightWheel.Width / 2;
        var ceiling = ((float[])[-0.1f, 0, 0.1f]).Min(along => OutermostAt(fromAbove, new(along, innerEdge - MaxTuck)));
        return ceiling - rightWheel.Radius ?? float.MaxValue;

        static Vector3 FromAbove(Vector3 fromSide) => new(fromSide.X, fromSide.Z, fromSide.Y);
    }

    /// <summary>Samples the body's right side in rings round the upper half of an arch.</summary>
    private static List<Vector3> MeasureArch(Mesh body, Vector3 hub, float archRadius)
    {
        const float firstRing = 0.003f;
        const float ringGap = 0.015f;
        const int rings = 7;
        var triangles = TrianglesNear(body, body.Parts, hub, archRadius + rings * ringGap);
        var points = new List<Vector3>();
        for (var degrees = -96; degrees <= 80; degrees += 8)
        for (var ring = 0; ring < rings; ring++)
        {
            var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
            var place = new Vector2(sin, cos) * (archRadius + firstRing + ring * ringGap);
            // Under a high rear bumper there is no bodywork.
            if (OutermostAt(triangles, place) is { } depth)
                points.Add(new(depth, place.Y, place.X));
        }
        return points;
    }

    /// <summary>As seen from the side, from the hub: z and y of the car, and then x as the depth.</summary>
    private static List<(Vector3 A, Vector3 B, Vector3 C)> TrianglesNear(Mesh body, uint[][] parts, Vector3 hub, float reach)
    {
        var triangles = new List<(Vector3, Vector3, Vector3)>();
        foreach (var part in parts)
            for (var i = 0; i < part.Length; i += 3)
            {
                var (a, b, c) = (FromSide(part[i]), FromSide(part[i + 1]), FromSide(part[i + 2]));
                var low = Vector3.Min(a, Vector3.Min(b, c));
                var high = Vector3.Max(a, Vector3.Max(b, c));
                if (low.X < reach && high.X > -reach && low.Y < reach && high.Y > -reach * 0.2f && high.Z > -hub.X / 2)
                    triangles.Add((a, b, c));
            }
        return triangles;

        Vector3 FromSide(uint vertex)
        {
            var place = body.Vertices[vertex].Position - hub;
            return new(place.Z, place.Y, place.X);
        }
    }

    private static float? OutermostAt(List<(Vector3 A, Vector3 B, Vector3 C)> triangles, Vector2 place)
    {
        float? outermost = null;
        foreach (var (a, b, c) in triangles)
        {
            var shares = Rasterizer.Shares(a.AsVector2(), b.AsVector2(), c.AsVector2(), place);
            if (shares is { X: >= 0, Y: >= 0, Z: >= 0 })
                outermost = MathF.Max(outermost ?? float.MinValue, shares.Blend(a, b, c).Z);
        }
        return outermost;
    }
}
