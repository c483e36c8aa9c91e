using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Glides along a map's road at a driver's height, to look at the scenery in motion.</summary>
public sealed class Sightseeing(OpenMap map) : Component, ILateUpdate
{
    private const float Speed = 45;
    private const float Lane = 2.15f;

    private float _distance;

    public static void Start(OpenMap map) => map.Scene.Add(new SceneObject("sightseeing")).Add(new Sightseeing(map));

    public void LateUpdate()
    {
        _distance += Speed * Host.Clock.DeltaTime;
        var eye = map.PlaceAt(_distance, Lane).Position + Vector3.UnitY * 1.9f;
        var ahead = map.PlaceAt(_distance + 25, Lane).Position + Vector3.UnitY;
        Host.Drawing.Viewpoint = new Viewpoint(eye, Angles.LookRotation(ahead - eye), 62, 0.3f, 9000);
    }
}
