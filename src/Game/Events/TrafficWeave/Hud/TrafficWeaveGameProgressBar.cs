using System.Text;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The HUD of a weaving run. Its animations are timelines that nobody awaits, so a pass allocates nothing.</summary>
public sealed class TrafficWeaveGameProgressBar : UiComponent, IGameScreenPart, IUpdate
{
    private IPool<TrafficWeaveFlyMultiplier> _flyMultiplierPool = null!;

    public required RectTransform TutorialHighlight { get; init; }
    public required Label PointsLabel { get; init; }
    public required Label LeftTimeLabel { get; init; }
    public required Label SpeedMultiplierLabel { get; init; }
    public required Label TotalComboMultiplierLabel { get; init; }
    public required TrafficWeaveLifesCounter LifesCounter { get; init; }
    public required TrafficWeaveCurrentCombo CurrentCombo { get; init; }
    public required Template<TrafficWeaveFlyMultiplier> FlyMultiplierTemplate { get; init; }
    public required Transform FlyMultiplierFromPoint { get; init; }
    public required Transform FlyMultiplierToPoint { get; init; }

    /// <summary>Invisible in its first and last frame, like the crash flash.</summary>
    public required Timeline DecreasePointsPlayable { get; init; }

    public required Timeline CrashPlayable { get; init; }

    public void SetDependencies(ISceneObjectInstantiator instantiator) =>
        _flyMultiplierPool = new TemplatesPoolWithoutCallbacks<TrafficWeaveFlyMultiplier>(
            "fly.multipliers",
            Transform,
            instantiator,
            FlyMultiplierTemplate
        );

    public void Show()
    {
        CurrentCombo.Show();
        LifesCounter.ResetCounter();
        SceneObject.SetActive(true);
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        _flyMultiplierPool.ReturnAllElements();
    }

    public void ClearViewBeforeGameStart() => Hide();

    public void AnimateComboMultiplier(StringBuilder text, float multiplier)
    {
        CurrentCombo.AnimateComboChange(text, multiplier);
        _flyMultiplierPool
            .RetrieveElement(Vector2.Zero, RectTransform)
            .Fly(text, CurrentCombo.ColorHolder.Color, FlyMultiplierFromPoint, FlyMultiplierToPoint);
    }

    public void AnimatePointsLose() => DecreasePointsPlayable.PlayUnlessPlaying();

    public void AnimateCrash(int lifesCount)
    {
        LifesCounter.SetLifes(lifesCount);
        CrashPlayable.PlayUnlessPlaying();
    }

    /// <summary>Returns the flying multipliers to the pool that have arrived, or whose flight a pause has stopped.</summary>
    public void Update()
    {
        var flying = _flyMultiplierPool.ElementsOutOfPool;
        for (var i = flying.Count - 1; i >= 0; i--)
            if (!flying[i].Flight.IsPlaying)
                _flyMultiplierPool.ReturnElement(flying[i]);
    }

    protected override void OnEnabled()
    {
        DecreasePointsPlayable.ToFirstFrame();
        CrashPlayable.ToFirstFrame();
    }
}

/// <summary>The multiplier of a pass, which flies from the badge to the combo that it adds to.</summary>
public sealed class TrafficWeaveFlyMultiplier : UiComponent
{
    private Transform _from = null!;
    private Transform _to = null!;

    public required Label Label { get; init; }

    /// <summary>Calls <see cref="ShowProgress"/>.</summary>
    public required Timeline Flight { get; init; }

    /// <summary>How far the path sags in its middle, in UI units.</summary>
    public float Sag { get; init; }

    public void Fly(StringBuilder text, Color color, Transform from, Transform to)
    {
        _from = from;
        _to = to;
        Label.SetText(text);
        Label.Color = color;
        Flight.PlayUnlessPlaying();
    }

    public void ShowProgress(float progress) =>
        Transform.Position = Vector3.Lerp(_from.Position, _to.Position, progress) - Vector3.UnitY * Sag * MathF.Sin(progress * MathF.PI);
}

public sealed class TrafficWeaveLifesCounter : UiComponent
{
    /// <summary>One icon for each life.</summary>
    public required IReadOnlyList<SceneObject> Lifes { get; init; }

    public void ResetCounter() => SetLifes(Lifes.Count);

    public void SetLifes(int lifesCount)
    {
        for (var i = 0; i < Lifes.Count; i++)
            Lifes[i].SetActive(i < lifesCount);
    }
}
