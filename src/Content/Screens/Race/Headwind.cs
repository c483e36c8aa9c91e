using Slipline.Engine.Ui;
using Slipline.Game.Foundation;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Faint threads of air that fly past on both sides near the top speed of the fastest cars, where the picture hardly gets any wider.</summary>
internal sealed class Headwind : SeatLayout, IUpdate
{
    private const int Threads = 10;

    /// <summary>Metres that the viewer moves during an exposure at 240 km/h.</summary>
    private const float Calm = 2;

    /// <summary>Metres that the viewer moves during an exposure at 360 km/h.</summary>
    private const float Storm = 3.3f;

    private const float Alpha = 0.5f;

    /// <summary>Times a second that a thread flies past at full strength.</summary>
    private const float Rate = 2.6f;

    private readonly AirThread[] _threads = new AirThread[Threads];
    private readonly float[] _progress = new float[Threads];
    private bool _isInSeat;
    private bool _blows;

    public static CanvasGroup Build()
    {
        var place = Layers().Filling().Named("Headwind");
        var wind = place.SceneObject.Add(new Headwind());
        for (var i = 0; i < Threads; i++)
        {
            wind._threads[i] = new AirThread(place);
            wind._progress[i] = (float)i / Threads;
            wind.Scatter(i);
        }
        return place;
    }

    public void Update()
    {
        var strength = _isInSeat ? 0 : Host.Drawing.Effects.Motion.Length().RemapClampedTo01(Calm, Storm);
        // Hidden threads stay where they are, or the HUD would be laid out anew for them.
        if (strength == 0 && !_blows)
            return;
        _blows = strength > 0;
        for (var i = 0; i < Threads; i++)
        {
            _progress[i] += Host.Clock.DeltaTime * Rate * (0.5f + 0.5f * strength);
            if (_progress[i] >= 1)
            {
                _progress[i] -= 1;
                Scatter(i);
            }
            var (progress, fade) = (_progress[i], MathF.Sin(_progress[i] * MathF.PI));
            _threads[i].Show(progress * progress, Alpha * strength * fade);
        }
    }

    protected override void Arrange(bool isInSeat) => _isInSeat = isInSeat;

    private void Scatter(int thread) => _threads[thread].Scatter(side: thread % 2 == 0 ? 1 : -1, RandomSource.Looks.Value());
}
