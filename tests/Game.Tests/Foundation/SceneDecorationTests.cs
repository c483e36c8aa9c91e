/*
 * Checks small scene components: turning signs, blinking lights, random colours, objects tied to
 * graphics quality or the camera, and the switch for far meshes. Each test puts its components
 * into the host's active scene through Add, then either looks at the result at once or runs frames
 * first. A frame lasts 0.02 s, from which the expected angles and switching times follow.
 */
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;

namespace Slipline.Game.Tests.Foundation;

/// <summary>Small components that maps and cars can be built with.</summary>
public class SceneDecorationTests
{
    private readonly GameHost _host = TestGame.Create();

    private T Add<T>(T component)
        where T : Component
    {
        var item = new SceneObject(typeof(T).Name);
        // The object joins the scene before it gets the component, so whatever the component does
        // on being enabled happens inside a live scene.
        _host.Scenes.Active.Add(item);
        return item.Add(component);
    }

    [Theory]
    [InlineData(true, 90)]
    [InlineData(false, 45)]
    public void A_turning_sign_can_ignore_slow_motion(bool ignoresSlowMotion, float degrees)
    {
        var sign = Add(new Rotator { axis = new Vector3(0, 90, 0), UnscaledTime = ignoresSlowMotion });
        _host.Clock.TimeScale = 0.5f;
        // Fifty frames are one real second. At 90 degrees per second that is a quarter turn, or 45
        // degrees when the sign follows the halved game time.
        _host.RunFrames(50);
        Assert.Equal(degrees, Angles.Heading(sign.Transform.Rotation), 0.1f);
    }

    [Fact]
    public void A_blinking_light_shows_one_object_after_the_other()
    {
        SceneObject[] lamps = [new("one"), new("two"), new("three")];
        Add(new ActiveSceneObjectSwitcher(0.1f, 0, lamps));
        var shown = new List<int>();
        // A lamp stays on for 0.1 s, or five frames. Eighteen frames cover three switches, just
        // enough to see the light return to the first lamp.
        for (var i = 0; i < 18; i++)
        {
            _host.RunFrames(1);
            Assert.Single(lamps, static lamp => lamp.ActiveSelf);
            shown.Add(Array.FindIndex(lamps, static lamp => lamp.ActiveSelf));
        }
        // Keeps an entry only where it differs from the one before, so 0, 0, 1, 1 becomes 0, 1.
        Assert.Equal([0, 1, 2, 0], shown.Where((lamp, i) => i == 0 || shown[i - 1] != lamp));
    }

    [Fact]
    public void Random_looks_leave_the_shared_material_alone()
    {
        var (shared, other) = (new Material("shared"), new Material("other"));
        MeshRenderer[] renderers = [Add(Renderer()), Add(Renderer()), Add(Renderer())];
        Color[] colors = [new(1, 0, 0), new(0, 0, 1)];
        renderers[0].SceneObject.Add(new RandomMaterialColorOnEnable(0, colors));
        // This component recolours the last two renderers as a group with a single pick, which is
        // why their colours must match below.
        renderers[1].SceneObject.Add(new RandomMaterialsColorOnEnable(0, renderers[1..], colors));
        Assert.All(renderers, renderer => Assert.Contains(renderer.Materials[0].BaseColor, colors));
        Assert.Equal(renderers[1].Materials[0].BaseColor, renderers[2].Materials[0].BaseColor);
        // All three renderers started with this one material. It stays white because each colour
        // change has to go to a renderer's own material.
        Assert.Equal(Color.White, shared.BaseColor);

        renderers[0].SceneObject.Add(new RandomSharedMaterialPickOnEnable(0, other));
        // In contrast to the colour components, this one assigns the given material itself and not
        // a copy.
        Assert.Same(other, renderers[0].Materials[0]);

        MeshRenderer Renderer() => new() { Materials = [shared] };
    }

    [Fact]
    public void Objects_follow_the_graphics_quality()
    {
        Action<GameGraphicsQuality>? change = null;
        var quality = Stub.Of<IQualityService>(
            (method, arguments) =>
            {
                // Remembers the handler only when a call has it as its sole argument. Other calls,
                // such as reading the quality, leave the remembered one in place.
                change = arguments is [Action<GameGraphicsQuality> handler] ? handler : change;
                return method == nameof(IQualityService.GetSelectedQuality) ? GameGraphicsQuality.High : true;
            }
        );
        var (best, fallback) = (new SceneObject("best"), new SceneObject("fallback"));
        var choice = new GraphicsQualityDependable { Objects = [(GameGraphicsQuality.High, best)], DefaultObject = fallback };
        // The service has to be set before the component enters the scene, because the right
        // object is expected to show without a frame in between.
        choice.SetDependencies(quality);
        Add(choice);
        Assert.Equal((true, false), (best.ActiveSelf, fallback.ActiveSelf));
        // Low has no entry in Objects, so the default object takes over and the one for High is
        // hidden.
        change!(GameGraphicsQuality.Low);
        Assert.Equal((false, true), (best.ActiveSelf, fallback.ActiveSelf));
    }

    [Fact]
    public void Objects_can_follow_the_camera()
    {
        var (main, second) = (Add(new ViewCamera()), Add(new ViewCamera()));
        var sign = Add(new LookAtActiveCamera());
        // This frame runs without an active camera, which the sign has to survive.
        _host.RunFrames(1);
        main.SceneObject.Add(new ActiveCamera());
        main.Transform.Position = new Vector3(10, 0, 0);
        main.FieldOfView = 33;
        Add(new CopyFov(main, second));
        _host.RunFrames(1);
        Assert.Equal(33, second.FieldOfView);
        // The camera is 10 units along X from the sign at the origin, which is a heading of 90
        // degrees.
        Assert.Equal(90, Angles.Heading(sign.Transform.Rotation), 0.1f);
    }

    [Fact]
    public void Only_an_object_with_a_far_mesh_can_be_held_to_its_near_one()
    {
        var mesh = new MeshBuilder().Build("far");
        var (detailed, plain) = (Add(new MeshRenderer { FarMesh = mesh }), Add(new MeshRenderer()));
        Assert.True(LODToggleUtility.TryDisableLOD(detailed.SceneObject));
        // An infinite switching distance is never reached, so the near mesh stays. Enabling brings
        // back 40, a value the test never set itself.
        Assert.Equal(float.PositiveInfinity, detailed.FarFrom);
        Assert.True(LODToggleUtility.TryEnableLOD(detailed.SceneObject));
        Assert.Equal(40, detailed.FarFrom);
        // Without a far mesh, or without an object, the answer is false and nothing is thrown.
        Assert.False(LODToggleUtility.TryDisableLOD(plain.SceneObject) || LODToggleUtility.TryDisableLOD(null));
    }
}
