using Slipline.Content.Baking;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The light, materials and moving scenery of a map. A map overrides what differs from the others.</summary>
internal class MapTheme
{
    protected static readonly Color WetShade = Color.White * 0.82f;

    /// <summary>Textures that only this map loads.</summary>
    public virtual IEnumerable<IBakedAsset> Baked => [];

    public virtual Atmosphere Light(DayTime time) => time.Light();

    /// <summary>One for each <see cref="SurfaceKind"/>.</summary>
    public virtual Material[] Materials(Atmosphere air) => MapMaterials.For(air);

    /// <summary>Rain has left a surface dark and smooth, so that it mirrors the lamps.</summary>
    protected static void MakeWet(Material ground, float smoothness = 0.44f)
    {
        ground.Smoothness = smoothness;
        ground.BaseColor = WetShade;
        ground.IsWetGround = true;
    }

    /// <summary>The trains of the map's railway, if it has one.</summary>
    public virtual TrainService Train => Trains.Passenger;

    /// <summary>Adds moving scenery that follows the road.</summary>
    public virtual void AddMoving(RoadLayout road, SceneObject to, Material[] materials) { }
}
