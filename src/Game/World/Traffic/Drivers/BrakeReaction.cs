namespace Slipline.Game.World;

internal static class BrakeReaction
{
    /// <summary>The brake input of a driver for an obstacle ahead, 0 to 1.</summary>
    public static float BrakeFor(this BrakeReactionConfigEntity reaction, FrontCarData front)
    {
        var (distance, closing) = (front.DistanceToFrontCar, front.RelativeSpeed);
        if (distance > reaction.ReactDistance)
            return 0;
        if (distance <= 0)
            return reaction.DangerZoneMaxBrakeInput;
        if (distance < reaction.DangerDistance)
            return float.Lerp(reaction.MaxBrakeInput, reaction.DangerZoneMaxBrakeInput, 1 - distance / reaction.DangerDistance);
        if (closing <= 0)
            return 0;
        // The deceleration that matches the other car's speed before the distance becomes dangerous.
        var deceleration = closing * closing / (2 * (distance - reaction.DangerDistance));
        return reaction.MaxBrakeInput * Math.Clamp(deceleration / reaction.MaxDeceleration, 0, 1);
    }
}
