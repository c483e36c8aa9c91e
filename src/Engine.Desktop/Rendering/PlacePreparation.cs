using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// Prepares a place for its first frame: while a closed curtain hides it, a little in every frame. After that frame, the memory of the
/// place before is given back.
/// </summary>
/// <param name="beginScene">Binds all that drawing into the scene expects.</param>
internal sealed class PlacePreparation(
    GL gl,
    ShaderWarmUp warmUp,
    MemoryCleaner cleaner,
    Sky sky,
    Sprites sprites,
    SceneTarget sceneTarget,
    Action<DrawingWorld, PictureSettings, int, int> beginScene
)
{
    /// <summary>Milliseconds of each frame. A curtain leaves the rest of a frame to its own animation.</summary>
    private const double TimeBehindCurtain = 28;
    private const double TimeInPlay = 2;

    /// <summary>The next full frame is the first of its place, and also runs what the scene may need later.</summary>
    public bool IsFirstFrame { get; private set; }

    public bool IsDone => warmUp.IsDone && cleaner.IsDone;

    /// <summary>Finds what has come into the world since the last frame.</summary>
    /// <returns>Whether place or quality have changed.</returns>
    public bool Collect(DrawingWorld world, PictureSettings settings, int width, int height, float seconds)
    {
        if (!warmUp.Collect(world, MaterialSwitches.For(world.Atmosphere, settings)))
            return false;
        IsFirstFrame = true;
        cleaner.Cancel();
        AddPasses(world, settings, width, height, seconds);
        return true;
    }

    public void WorkBehindCurtain(DrawingWorld world, PictureSettings settings, int width, int height)
    {
        if (warmUp.IsDone)
            cleaner.Work();
        else if (sceneTarget.Prepare(settings, width, height))
        {
            beginScene(world, settings, width, height);
            warmUp.Work(TimeBehindCurtain);
        }
    }

    /// <summary>Expects the frame buffer of the scene.</summary>
    /// <param name="isNewPlace">Without a curtain, the first frame has to do all the work.</param>
    public void WorkInPlay(bool isNewPlace) => warmUp.Work(isNewPlace ? double.MaxValue : TimeInPlay);

    public void EndFrame(Atmosphere air)
    {
        if (IsFirstFrame)
            cleaner.Plan(air);
        IsFirstFrame = false;
    }

    /// <summary>Has the passes that follow the solid geometry prepared one by one. Together they would make the first frame long.</summary>
    private void AddPasses(DrawingWorld world, PictureSettings settings, int width, int height, float seconds)
    {
        var frame = new FrameData(world, width, height, seconds);
        var lit = MaterialSwitches.For(world.Atmosphere, settings).Always;
        warmUp.Add(() => sky.Draw(lit | (Sky.HasStars(world.Atmosphere) ? LitSwitches.Stars : 0)));
        warmUp.Add(() =>
        {
            sprites.WarmUpAgain();
            sprites.Collect(world, frame);
            gl.Enable(EnableCap.Blend);
            gl.BlendOver();
            gl.DepthMask(false);
            sprites.Draw((lit & LitSwitches.Tone) != 0);
            gl.DepthMask(true);
            gl.Disable(EnableCap.Blend);
        });
        foreach (var effects in SceneTarget.Expected(settings, world.Effects))
        {
            warmUp.Add(() =>
            {
                sceneTarget.Finish(settings, effects, frame, width, height, target: 0);
                beginScene(world, settings, width, height);
            });
        }
    }
}
