using Slipline.Engine.Drawing;

namespace Slipline.Game.World;

/// <summary>A flock of birds that starts in a new direction whenever the last one has gone.</summary>
public sealed class Birds(ParticleEmitter particles, Vector2 rotationXRange, Vector2 rotationYRange) : Component, IUpdate
{
    public void Update()
    {
        if (particles.IsPlaying)
            return;
        Transform.Rotation = Angles.FromEuler(
            RandomSource.Looks.Range(rotationXRange.X, rotationXRange.Y),
            RandomSource.Looks.Range(rotationYRange.X, rotationYRange.Y),
            0
        );
        particles.Play();
    }
}
