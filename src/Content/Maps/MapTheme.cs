using Slipline.Content.Baking;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>What a map brings along beyond its baked shapes. A map overrides what it wants differently from the others.</summary>
internal class MapTheme
{
    /// <summary>Textures that only this map loads.</summary>
    public virtual IEnumerable<IBakedAsset> Baked => [];

    public virtual Atmosphere Light(DayTime time) => time.Light();

    /// <summary>One for each <see cref="SurfaceKind"/>.</summary>
    public virtual Material[] Materials(Atmosphere air) => MapMaterials.For(air);

    /// <summary>What runs on the map's railway, if it has one.</summary>
    public virtual TrainService Train => Trains.Passenger;

    /// <summary>Adds moving scenery that follows the road.</summary>
    public virtual void AddMoving(RoadLayout road, SceneObject to, Material[] materials) { }
}
