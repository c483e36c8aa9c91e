/*
 * Puts the garage together and registers it as a scene. Build makes its objects one by one as the
 * caller enumerates them; Register adds the celebration's particles on top, so Build alone yields
 * a garage without them.
 */
using Slipline.Content.Baking;
using Slipline.Content.Skies;
using Slipline.Engine.Assets;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Garage;

/// <summary>The garage: a hall with a turntable in the middle, on which the player's car stands.</summary>
public static class Showroom
{
    public const string SceneKey = "garage";

    public static IEnumerable<IBakedAsset> Baked => [BayView.Picture, HallWall.Picture];

    public static void Register(AssetRegistry assets) =>
        assets.RegisterScene(
            SceneKey,
            scene =>
            {
                foreach (var item in Build())
                    scene.Add(item);
                scene.Add(Celebration.Build());
            }
        );

    public static IEnumerable<SceneObject> Build()
    {
        yield return ShowroomHall.Build();
        yield return ShowroomFloor.Build();
        foreach (var item in ShowroomFurniture.Build())
            yield return item;
        // The marks hang on the turntable and so turn with it, while the floor stays still. The
        // camera comes after, because it looks up the Turntable component on this object.
        var turntable = new SceneObject("Turntable");
        turntable.Add<Turntable>();
        turntable.Add(ShowroomFloor.BuildMarks());
        yield return turntable;
        yield return ShowroomCamera.Build(turntable);
        var air = new SceneObject("Air");
        air.Add(new SceneAtmosphere(DaySkies.Garage));
        yield return air;
    }
}
