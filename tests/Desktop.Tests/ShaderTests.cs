using System.Diagnostics;
using Slipline.Engine.Desktop.Window;
using Slipline.Engine.Drawing;

namespace Slipline.Desktop.Tests;

/// <summary>These tests share a window, since a process can only have one.</summary>
[CollectionDefinition(Name)]
public sealed class WindowCollection : ICollectionFixture<ShaderTests.Display>
{
    public const string Name = "window";
}

/// <summary>Draws every kind of surface. Shaders are assembled at run time, so that only drawing shows an invalid combination.</summary>
[Collection(WindowCollection.Name)]
public sealed class ShaderTests(ShaderTests.Display display)
{
    private static readonly Texture Green = new("green", 1, 1, [0, 255, 0, 255]);

    [Fact]
    public void Every_kind_of_surface_can_be_drawn_and_shows_its_picture()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var (host, window) = (display.Host, display.Window!);
        var mesh = new MeshBuilder();
        mesh.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var square = mesh.Build("square");
        var materials = AllKinds().ToList();
        for (var i = 0; i < materials.Count; i++)
        {
            var item = new SceneObject(materials[i].Name)
            {
                Transform = { Position = new Vector3(i % 5 * 2 - 4, i / 5 % 5 * 2 - 4, 8 + i / 25) },
            };
            item.Add(new MeshRenderer { Mesh = square, Materials = [materials[i]] });
            host.Scenes.Active.Add(item);
        }
        var lamp = new SceneObject("lamp");
        lamp.Add(new Lamp { OnlyAtNight = false });
        host.Scenes.Active.Add(lamp);
        host.Frame(0.02f);

        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);
        host.Drawing.Effects.RadialBlur = true;
        host.Drawing.Effects.RadialBlurIntensity = 1;
        foreach (
            var (quality, air) in ((Quality, Atmosphere)[])
                [
                    (Quality.Low, new()),
                    (Quality.Medium, new() { Darkness = 1 }),
                    (Quality.High, new()),
                    (Quality.High, new() { IsStudio = true, MirrorHeight = -5 }),
                ]
        )
        {
            (host.Drawing.Quality, host.Drawing.Atmosphere) = (quality, air);
            // Without a graphics card, the window uses other shaders than a still image does.
            window.Frame();
            // The first square is plain, with a green image on it.
            var picture = window.TakePicture(host, 200, 200);
            var place = ((int)(100 + 100 * 4 / 8 / 0.7f) * 200 + (int)(100 - 100 * 4 / 8 / 0.7f)) * 4;
            Assert.True(
                picture[place + 1] > 1.5 * picture[place] && picture[place + 1] > 1.5 * picture[place + 2],
                $"Not green in {quality}: {string.Join(' ', picture.AsSpan(place, 3).ToArray())}"
            );
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    public void Leaves_have_smooth_edges_if_the_driver_lets_a_shader_choose_the_samples(float smoothness)
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var square = mesh.Build("square");
        Add(new("night") { IsPrelit = true, BaseColor = Color.Black }, 1.1f);
        Add(
            new("leaf")
            {
                IsFoliage = true,
                BaseMap = new("half", 2, 1, [255, 255, 255, 255, 255, 255, 255, 0]),
                Emission = Color.White,
                Smoothness = smoothness,
            },
            1
        );
        host.Drawing.Quality = Quality.Medium;
        host.Drawing.Effects.Bloom = false;
        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);
        host.Frame(0.02f);

        var picture = display.Window!.TakePicture(host, 64, 64);

        var light = Enumerable.Range(0, 64 * 64).Select(i => (int)picture[i * 4]).ToList();
        Assert.InRange(light.Count(value => value > light.Max() / 2), 64 * 64 / 4, 64 * 64 * 3 / 4);
        var isSmooth = light.Any(value => value > light.Max() / 5 && value < light.Max() * 4 / 5);
        Assert.Equal(Environment.GetEnvironmentVariable("MESA_EXTENSION_OVERRIDE") == null, isSmooth);

        void Add(Material material, float distance)
        {
            var thing = new SceneObject(material.Name)
            {
                Transform =
                {
                    LocalPosition = Vector3.UnitZ * distance,
                    LocalRotation = Angles.FromEuler(0, 0, 10),
                    LocalScale = new(2),
                },
            };
            thing.Add(new MeshRenderer { Mesh = square, Materials = [material] });
            host.Scenes.Active.Add(thing);
        }
    }

    [Theory]
    [InlineData("GALLIUM_DRIVER", "softpipe", nameof(Every_kind_of_surface_can_be_drawn_and_shows_its_picture))]
    [InlineData(
        "MESA_EXTENSION_OVERRIDE",
        "-GL_ARB_sample_shading",
        nameof(Leaves_have_smooth_edges_if_the_driver_lets_a_shader_choose_the_samples)
    )]
    public void A_driver_without_multisampling_or_extensions_draws_the_same_surfaces(string variable, string value, string test)
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        // The driver is chosen once for a process.
        var start = new ProcessStartInfo("dotnet", [typeof(ShaderTests).Assembly.Location, "-method", $"*.{test}"])
        {
            RedirectStandardOutput = true,
        };
        start.Environment[variable] = value;
        // The driver would crash on cached shaders that need a missing extension.
        start.Environment["MESA_SHADER_CACHE_DISABLE"] = "true";
        using var tests = Process.Start(start)!;
        var output = tests.StandardOutput.ReadToEnd();
        tests.WaitForExit();
        Assert.True(tests.ExitCode == 0, output);
    }

    [Fact]
    public void A_curtain_opens_on_a_scene_whose_shaders_are_all_compiled()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var (host, window) = (display.Host, display.Window!);
        var mesh = new MeshBuilder();
        mesh.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var square = mesh.Build("square");
        var shown = new SceneObject("shown");
        foreach (var material in AllKinds())
            new SceneObject(material.Name, shown).Add(new MeshRenderer { Mesh = square, Materials = [material] });
        host.Scenes.Active.Add(shown);
        (host.Drawing.Quality, host.Drawing.Atmosphere, host.Drawing.IsCovered) = (Quality.Medium, new() { Darkness = 0.5f }, true);
        host.Drawing.Viewpoint = new Viewpoint(Vector3.UnitZ * 10, Quaternion.Identity, 70);
        do window.Frame();
        while (host.Drawing.IsPreparing);
        var ready = window.CountShaders();

        host.Drawing.IsCovered = false;
        foreach (var distance in (float[])[3, 60, 400])
        {
            host.Drawing.Viewpoint = new Viewpoint(-Vector3.UnitZ * distance, Quaternion.Identity, 70);
            window.Frame();
        }

        Assert.Equal(ready, window.CountShaders());
        shown.DestroyNow();
    }

    [Fact]
    public void Low_quality_fills_the_window_although_it_draws_less()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var (host, window) = (display.Host, display.Window!);
        var mesh = new MeshBuilder();
        mesh.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var square = mesh.Build("square");
        var wall = new SceneObject("wall");
        Add(Color.Hex(0x00FF00), new(0, 0, 3), 4);
        Add(Color.Hex(0xFF0000), new(2, 2, 2.9f), 2);
        host.Scenes.Active.Add(wall);
        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);
        (host.Drawing.Quality, host.Drawing.Atmosphere) = (Quality.Low, new());
        var (oldWidth, oldHeight) = (Raylib_cs.Raylib.GetScreenWidth(), Raylib_cs.Raylib.GetScreenHeight());
        Resize(1001, 701);

        var picture = Raylib_cs.Raylib.LoadImageFromScreen();
        for (var y = 0; y < picture.Height; y++)
        for (var x = 0; x < picture.Width; x++)
        {
            // At the border between the two, they may be mixed.
            if (Math.Abs(x - picture.Width / 2) < 3 || Math.Abs(y - picture.Height / 2) < 3)
                continue;
            var color = Raylib_cs.Raylib.GetImageColor(picture, x, y);
            var isTopRight = x > picture.Width / 2 && y < picture.Height / 2;
            Assert.True(isTopRight ? color.R > 150 && color.G < 90 : color.G > 150 && color.R < 90, $"{color} at {x}, {y}");
        }
        Raylib_cs.Raylib.UnloadImage(picture);
        wall.DestroyNow();
        Resize(oldWidth, oldHeight);

        void Resize(int width, int height)
        {
            Raylib_cs.Raylib.SetWindowSize(width, height);
            do window.Frame();
            while (Raylib_cs.Raylib.GetRenderWidth() != width);
            window.Frame();
        }

        void Add(Color color, Vector3 place, float size)
        {
            var part = new SceneObject("part", wall) { Transform = { LocalPosition = place, LocalScale = new(size) } };
            part.Add(new MeshRenderer { Mesh = square, Materials = [new("part") { IsPrelit = true, BaseColor = color }] });
        }
    }

    [Fact]
    public void What_lies_a_millimetre_behind_stays_hidden_kilometres_down_the_road()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        mesh.Part = 1;
        mesh.Face(new(-0.9f, -1.1f, 0.001f), new(-1.2f, 1, 0.001f), new(1.1f, 1.3f, 0.001f), new(1, -1, 0.001f));
        var panel = new SceneObject("panel") { Transform = { Position = new(5210.3f, 41.7f, -6340.9f) } };
        panel.Add(
            new MeshRenderer
            {
                Mesh = mesh.Build("panel"),
                Materials =
                [
                    new("front") { BaseColor = new(0, 1, 0), IsPrelit = true },
                    new("behind") { BaseColor = new(1, 0, 0), IsPrelit = true },
                ],
            }
        );
        host.Scenes.Active.Add(panel);

        for (var yaw = 5; yaw < 360; yaw += 30)
        {
            var turn = panel.Transform.LocalRotation = Angles.FromEuler(4, yaw, 2);
            host.Frame(0.02f);
            var eye = panel.Transform.Position - Vector3.Transform(new(0, -0.2f, 0.6f), turn);
            host.Drawing.Viewpoint = new Viewpoint(eye, turn, 50, 0.05f, 9000);

            var picture = display.Window!.TakePicture(host, 100, 100);

            Assert.DoesNotContain(Enumerable.Range(0, 100 * 100), i => picture[i * 4] > picture[i * 4 + 1]);
        }
    }

    [Theory]
    [InlineData(Quality.Medium)]
    [InlineData(Quality.High)]
    public void Speed_smears_what_is_close_but_neither_the_viewers_car_nor_the_distance(Quality quality)
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-0.1f, -0.1f, 0), new(-0.1f, 0.1f, 0), new(0.1f, 0.1f, 0), new(0.1f, -0.1f, 0));
        var renderer = new MeshRenderer { Mesh = mesh.Build("square"), Materials = [new("lamp") { Emission = new(0, 1, 0) }] };
        var square = new SceneObject("square");
        square.Add(renderer);
        host.Scenes.Active.Add(square);
        host.Drawing.Quality = quality;
        host.Drawing.Effects.Bloom = false;
        (host.Drawing.Effects.RadialBlur, host.Drawing.Effects.RadialBlurIntensity) = (quality == Quality.High, 1);

        var close = ChangeAt(5);
        renderer.MovesWithViewer = true;
        var own = ChangeAt(5);
        renderer.MovesWithViewer = false;
        var far = ChangeAt(500);
        (host.Drawing.Effects.RadialBlur, host.Drawing.Effects.SpeedSmear) = (false, false);
        var off = ChangeAt(5);

        Assert.True(
            close > 200 && own < close / 20 && far < close / 20 && off < close / 20,
            $"{close} close by, {own} on the own car, {far} far away, {off} when it is switched off"
        );

        // The number of pixels that the motion changes.
        int ChangeAt(float distance)
        {
            square.Transform.LocalPosition = new Vector3(0.5f, 0.1f, 1) * distance;
            square.Transform.LocalScale = new Vector3(distance);
            host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);
            host.Frame(0.02f);
            host.Drawing.Effects.Motion = default;
            var still = display.Window!.TakePicture(host, 300, 300);
            host.Drawing.Effects.Motion = Vector3.UnitZ;
            var moving = display.Window.TakePicture(host, 300, 300);
            return Enumerable.Range(0, 300 * 300).Count(i => Math.Abs(still[i * 4 + 1] - moving[i * 4 + 1]) > 12);
        }
    }

    [Fact]
    public void Speed_smears_a_thin_post_into_one_streak()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-4, -4, 0), new(-4, 4, 0), new(4, 4, 0), new(4, -4, 0));
        Add("wall", new Color(0.05f, 0.05f, 0.05f), new Vector3(1), 4);
        var post = Add("post", new Color(0, 1, 0), new Vector3(0.006f, 1, 1), 3.99f);
        post.LocalPosition += new Vector3(1.6f, 0, 0);
        host.Drawing.Quality = Quality.Medium;
        host.Drawing.Effects.Bloom = false;
        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);
        host.Drawing.Effects.Motion = Vector3.UnitZ * 1.5f;
        host.Frame(0.02f);

        var withPost = Row();
        post.LocalPosition -= Vector3.UnitZ * 10;
        var added = withPost.Zip(Row(), static (light, wall) => light - wall).ToList();
        var streak = added.Max() / 2;
        var (first, last) = (added.FindIndex(light => light > streak), added.FindLastIndex(light => light > streak));

        // Between copies of the post, the wall would show.
        Assert.True(last - first > 40 && added[first..last].Min() > streak - 2, string.Join(' ', added));

        // The green light from the middle of the picture to its right edge.
        List<int> Row()
        {
            const int size = 1500;
            var picture = display.Window!.TakePicture(host, size, size);
            return Enumerable.Range(size / 2, size / 2).Select(x => (int)picture[(size / 2 * size + x) * 4 + 1]).ToList();
        }

        Transform Add(string name, Color light, Vector3 scale, float distance)
        {
            var thing = new SceneObject(name) { Transform = { LocalPosition = Vector3.UnitZ * distance, LocalScale = scale } };
            thing.Add(new MeshRenderer { Mesh = mesh.Build(name), Materials = [new(name) { Emission = light }] });
            host.Scenes.Active.Add(thing);
            return thing.Transform;
        }
    }

    [Theory]
    [InlineData(Quality.Low)]
    [InlineData(Quality.Medium)]
    public void Bright_and_dark_parts_of_a_car_fade_alike(Quality quality)
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-4, -4, 0), new(-4, 4, 0), new(4, 4, 0), new(4, -4, 0));
        var square = mesh.Build("square");
        var part = new Material("part") { IsPrelit = true };
        Add(new Material("night") { IsPrelit = true, BaseColor = Color.Black }, 3);
        Add(part, 2);
        host.Drawing.Quality = quality;
        host.Drawing.Effects.Bloom = false;
        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);

        var (bright, dark) = (ShareLeft(Color.White), ShareLeft(Color.Hex(0x505050)));

        Assert.True(MathF.Abs(bright - dark) < 0.15f, $"{bright} of the bright part is left, and {dark} of the dark one");

        void Add(Material material, float distance)
        {
            var thing = new SceneObject(material.Name) { Transform = { LocalPosition = Vector3.UnitZ * distance } };
            thing.Add(new MeshRenderer { Mesh = square, Materials = [material] });
            host.Scenes.Active.Add(thing);
        }

        float ShareLeft(Color color) => Shown(color.WithAlpha(0.45f)) / Shown(color);

        float Shown(Color color)
        {
            (part.BaseColor, part.Fades) = (color, color.A < 1);
            host.Frame(0.02f);
            return display.Window!.TakePicture(host, 64, 64)[(32 * 64 + 32) * 4 + 1];
        }
    }

    [Fact]
    public void Smoke_and_glows_are_as_bright_on_low_as_on_medium()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var square = mesh.Build("square");
        Add(new("road") { IsPrelit = true, BaseColor = Color.Hex(0x505050) }, new(0, 0, 3), 4);
        Add(new("glow") { Surface = Surface.Glow, BaseColor = Color.White.WithAlpha(0.1f) }, new(1, 0, 2), 0.5f);
        AddParticles(10, Color.White.WithAlpha(0.1f), glow: false, new(-1, 0, 2));
        AddParticles(1, new Color(1, 0.4f, 0.1f, 0.5f), glow: true, new(0, 1, 2));
        host.Drawing.Effects.Bloom = false;
        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 90);
        host.Frame(0.02f);

        var (low, medium) = (Colors(Quality.Low), Colors(Quality.Medium));

        // Red and green of the smoke, the road, the glow and the flame.
        Assert.All(low.Zip(medium), static pair => Assert.InRange(pair.First, pair.Second - 20, pair.Second + 20));
        Assert.All([0, 4, 6], thing => Assert.True(medium[thing] > medium[2] + 20, string.Join(' ', medium)));

        void Add(Material material, Vector3 place, float size)
        {
            var thing = new SceneObject(material.Name) { Transform = { LocalPosition = place, LocalScale = new(size) } };
            thing.Add(new MeshRenderer { Mesh = square, Materials = [material] });
            host.Scenes.Active.Add(thing);
        }

        void AddParticles(int count, Color color, bool glow, Vector3 place)
        {
            var look = new ParticleLook
            {
                Burst = count,
                MaxCount = count,
                Lifetime = (9, 9),
                Size = (1, 1),
                StartColor = color,
                EndColor = color,
                Glows = glow,
            };
            var source = new SceneObject("particles") { Transform = { LocalPosition = place } };
            source.Add(new ParticleEmitter(look) { PlaysAtOnce = true });
            host.Scenes.Active.Add(source);
        }

        int[] Colors(Quality quality)
        {
            host.Drawing.Quality = quality;
            var picture = display.Window!.TakePicture(host, 64, 64);
            (int X, int Y)[] places = [(16, 32), (32, 32), (48, 32), (32, 16)];
            return [.. places.SelectMany(place => picture.Skip((place.Y * 64 + place.X) * 4).Take(2)).Select(static value => (int)value)];
        }
    }

    /// <summary>Interpolation on slivers of triangles leads there.</summary>
    [Fact]
    public void Light_below_zero_is_black_and_does_not_glow()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-4, -4, 0), new(-4, 4, 0), new(4, 4, 0), new(4, -4, 0));
        var wall = new SceneObject("wall") { Transform = { LocalPosition = Vector3.UnitZ } };
        wall.Add(new MeshRenderer { Mesh = mesh.Build("wall"), Materials = [new("wall")] });
        host.Scenes.Active.Add(wall);
        host.Drawing.Atmosphere = new() { SunDirection = -Vector3.UnitZ };
        host.Drawing.SunIntensity = -5;
        host.Drawing.Quality = Quality.Medium;
        host.Drawing.Viewpoint = new Viewpoint(default, Quaternion.Identity, 70);
        host.Frame(0.02f);

        var picture = display.Window!.TakePicture(host, 64, 64);

        Assert.DoesNotContain(Enumerable.Range(0, 64 * 64), i => picture[i * 4 + 1] > 1);
    }

    [Fact]
    public void Tail_lamps_light_the_road_steadily_as_they_move()
    {
        Assert.SkipUnless(display.Exists, "There is no virtual screen (Xvfb) to draw on.");
        var host = new GameHost();
        var mesh = new MeshBuilder();
        mesh.Face(new(-50, 0, -50), new(-50, 0, 50), new(50, 0, 50), new(50, 0, -50));
        var road = new SceneObject("road");
        road.Add(new MeshRenderer { Mesh = mesh.Build("road"), Materials = [new("road") { Smoothness = 0.5f, TwoSided = true }] });
        host.Scenes.Active.Add(road);
        var lamp = new SceneObject("lamp");
        lamp.Add(
            new Lamp
            {
                Color = new(1, 0, 0),
                Beam = 0.4f,
                Radius = 1.5f,
                Halo = 0,
            }
        );
        host.Scenes.Active.Add(lamp);
        host.Drawing.Atmosphere = new() { Darkness = 1 };

        var reds = Enumerable.Range(0, 8).Select(step => RedBehind(new Vector3(0.13f, 0, 0.17f) * step)).ToList();

        Assert.True(reds.Min() > 10 && reds.Min() > 0.75f * reds.Max(), string.Join(' ', reds));

        int RedBehind(Vector3 place)
        {
            lamp.Transform.LocalPosition = place;
            host.Frame(0.02f);
            host.Drawing.Viewpoint = new Viewpoint(place + new Vector3(0, 8, 1.5f), Angles.FromEuler(90, 0, 0), 70);
            var picture = display.Window!.TakePicture(host, 64, 64);
            var middle = (32 * 64 + 32) * 4;
            return picture[middle] - picture[middle + 1];
        }
    }

    private static IEnumerable<Material> AllKinds()
    {
        foreach (var surface in Enum.GetValues<Surface>())
        foreach (var smoothness in (float[])[0, 0.16f, 0.26f, 0.8f])
        foreach (var map in (Texture?[])[Green, null])
            yield return new Material($"{surface} {smoothness} {map?.Name}")
            {
                Surface = surface,
                Smoothness = smoothness,
                BaseMap = map,
            };
        foreach (var smoothness in (float[])[0, 0.8f])
            yield return new Material($"leaves {smoothness}")
            {
                IsFoliage = true,
                BaseMap = Green,
                Smoothness = smoothness,
            };
        yield return new Material("flag") { FlagTime = 1, TwoSided = true };
        yield return new Material("water")
        {
            HasWaves = true,
            BaseMap = Green,
            Smoothness = 0.9f,
        };
        yield return new Material("mirror") { Mirrors = true, Smoothness = 0.8f };
        yield return new Material("paint") { HasCoat = true, Smoothness = 0.9f };
        yield return new Material("prelit") { IsPrelit = true, BaseMap = Green };
        yield return new Material("ghost") { Fades = true, BaseColor = Color.White.WithAlpha(0.5f) };
    }

    /// <summary>The window of all tests: a process can only open one.</summary>
    public sealed class Display : IDisposable
    {
        private readonly VirtualScreen? _screen;

        public Display()
        {
            if (!Exists)
                return;
            _screen = VirtualScreen.OpenIfNeeded();
            Window = new GameWindow(Host, 64, 64, hidden: true);
        }

        public bool Exists { get; } = OperatingSystem.IsLinux() && File.Exists("/usr/bin/Xvfb");
        public GameHost Host { get; } = new();
        public GameWindow? Window { get; }

        public void Dispose()
        {
            Window?.Dispose();
            _screen?.Dispose();
        }
    }
}
