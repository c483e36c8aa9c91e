using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>
/// Shows hits and a car's health on its body: dents, scraped paint, a dead lamp, and at last soot and dull glass. A repair
/// removes it all.
/// </summary>
internal sealed class CarWear(CarModel model) : CarCrashPart, ICarConditionPart
{
    /// <summary>Health below which each stage begins, and what shows then.</summary>
    private static readonly (float Below, DamagedPaint.Amounts Amounts)[] Stages =
    [
        (0.8f, new(0.48f, 0.2f, 0)),
        (0.5f, new(0.58f, 0.5f, 0.12f)),
        (0.25f, new(0.68f, 0.7f, 0.3f)),
        (float.Epsilon, new(0.76f, 0.8f, 0.52f)),
    ];

    private const int OneLampStage = 2,
        WreckStage = 4;

    /// <summary>Sideways share of a push from which it scrapes the flank, and how much the lightest and the hardest one do.</summary>
    private const float FromAside = 0.5f,
        LeastScrape = 0.3f,
        FullScrape = 0.62f;

    private static readonly Color CrackedGlass = new(0.09f, 0.1f, 0.11f, 0.66f);

    private readonly DentedBody _body = new(model);
    private int _stage;
    private DamagedPaint.Amounts _shown;
    private float _leftScrape,
        _rightScrape;
    private Material? _paint;
    private Material? _glass;
    private Color _lampLight;

    /// <summary>The paint without its damage.</summary>
    public Material WholePaint => _paint ?? model[CarSlot.Paint];

    public void Show(float health)
    {
        DamagedPaint.Prepare();
        if (health >= 1)
        {
            _body.Repair();
            _leftScrape = _rightScrape = 0;
        }
        var stage = 0;
        while (stage < Stages.Length && health < Stages[stage].Below)
            stage++;
        var isNew = stage != _stage;
        _stage = stage;
        ShowOnPaint().Forget();
        if (!isNew)
            return;
        ShowOnGlass();
        var lamps = model.Lamps[CarSlot.HeadLamp];
        lamps.Switch.SetActive(stage < WreckStage);
        lamps.Places[0].SetActive(stage < OneLampStage);
        model[CarSlot.HeadLamp].Emission = stage < WreckStage ? _lampLight : Color.Black;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _lampLight = model[CarSlot.HeadLamp].Emission;
    }

    /// <summary>A dent is as deep as the change of speed that <see cref="CrashSeverity"/> takes the root of.</summary>
    protected override void OnCrash(Collision collision, float severity)
    {
        _body.Add(collision, severity * severity);
        var push = Vector3.Dot(collision.Centre.Normal, Transform.Right);
        if (MathF.Abs(push) < FromAside)
            return;
        ref var flank = ref push > 0 ? ref _leftScrape : ref _rightScrape;
        flank = MathF.Max(flank, float.Lerp(LeastScrape, FullScrape, severity));
        ShowOnPaint().Forget();
    }

    /// <summary>A livery takes more than a frame to scratch, so the crash goes on meanwhile.</summary>
    private async Task ShowOnPaint()
    {
        var amounts = (_stage == 0 ? default : Stages[_stage - 1].Amounts) with { LeftScrape = _leftScrape, RightScrape = _rightScrape };
        if (amounts == _shown)
            return;
        _shown = amounts;
        var materials = model.Shell.Materials;
        var paint = _paint ??= materials[(int)CarSlot.Paint];
        if (amounts == default)
        {
            materials[(int)CarSlot.Paint] = paint;
            _paint = null;
            return;
        }
        var damaged = await Host.Tasks.InBackground(() => DamagedPaint.Of(paint, amounts));
        if (amounts == _shown && paint == _paint)
            materials[(int)CarSlot.Paint] = damaged;
    }

    private void ShowOnGlass()
    {
        var materials = model.Shell.Materials;
        _glass ??= materials[(int)CarSlot.Glass];
        if (_stage < WreckStage)
        {
            materials[(int)CarSlot.Glass] = _glass;
            return;
        }
        var cracked = _glass.Copy();
        (cracked.BaseColor, cracked.Smoothness) = (CrackedGlass, 0.6f);
        materials[(int)CarSlot.Glass] = cracked;
    }
}
