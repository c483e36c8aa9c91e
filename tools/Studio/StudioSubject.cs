using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>
/// A subject for the studio, which builds itself into an empty game. Without viewpoints of its own it is put on a plain
/// floor and seen from all sides.
/// </summary>
internal sealed record StudioSubject(string Name, Action<GameHost> Build, params Viewpoint[] Viewpoints)
{
    public static StudioSubject Of(string name, Func<SceneObject> build) => new(name, host => host.Scenes.Active.Add(build()));
}
