namespace Slipline.Game.Ai;

public static class NearPlayerExtensions
{
    /// <summary>Both ranges are half extents around the player: metres across and along the road.</summary>
    public static GameEntity SetupNearPlayerVariables(this GameEntity car, Vector2 enterRange, Vector2 exitRange) =>
        car.AddNearPlayerInnerRange(enterRange).AddNearPlayerOuterRange(exitRange);

    public static GameEntity StopTrackNearPlayer(this GameEntity car)
    {
        car.isTrackNearPlayer = false;
        car.isNearPlayer = false;
        return car;
    }

    public static GameEntity ContinueTrackNearPlayer(this GameEntity car)
    {
        car.isTrackNearPlayer = true;
        return car;
    }

    /// <summary>The opponent passes through the player's car, and fades near it.</summary>
    public static void MakeGhost(this GameEntity bot)
    {
        bot.ModifyCustomLayerInTransformAndChildren(Layers.PvpBotNoPlayerInteraction).ContinueTrackNearPlayer();
        bot.TransparentNearPlayerBehaviour.Initialize();
    }

    public static void MakeSolid(this GameEntity bot)
    {
        bot.ModifyCustomLayerInTransformAndChildren(Layers.PvpBotPlayerInteraction).StopTrackNearPlayer();
        bot.TransparentNearPlayerBehaviour.Initialize();
        bot.TransparentNearPlayerBehaviour.MakeOpaque();
    }
}
