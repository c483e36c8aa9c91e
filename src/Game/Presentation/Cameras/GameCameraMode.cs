namespace Slipline.Game.Presentation;

/// <summary>The viewpoints of a race. Modes that end in Rig use virtual cameras.</summary>
public enum GameCameraMode
{
    TPV = 0,
    FPV = 1,
    Cinematic = 2,
    Wheel = 3,
    TPV_Rig = 4,
    DistantTPV_Rig = 5,
    FPV_Rig = 6,
    Undefined = 100,
}

public static class GameCameraModeExtensions
{
    public static string ToAnalyticsText(this GameCameraMode mode) =>
        mode switch
        {
            GameCameraMode.TPV_Rig => "TPV_VirtualCamera",
            GameCameraMode.DistantTPV_Rig => "DistantTPV_VirtualCamera",
            GameCameraMode.FPV_Rig => "FPV_VirtualCamera",
            _ => mode.ToString(),
        };
}
