using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>
/// Shows hits and a car's health on its body: dents, scraped paint, a leaning wheel, a dead lamp, and at last soot and dull glass. A
/// repair removes it all.
/// </summary>
internal sealed class CarWear(CarModel model) : CarCrashPart, ICarConditionPart
{
    /// <summary>Health below which each stage begins, and what shows then.</summary>
    private static readonly (float Below, PaintDamage Damage)[] Stages =
    [
        (0.93f, new(Scratches: 0.55f, Dirt: 0.25f, Soot: 0)),
        (0.65f, Both(new(Scratches: 0.7f, Dirt: 0.45f, Soot: 0.3f), scrape: 0.2f)),
        (0.25f, Both(new(Scratches: 0.9f, Dirt: 0.65f, Soot: 0.5f), scrape: 0.35f)),
        (float.Epsilon, Both(new(Scratches: 1, Dirt: 0.8f, Soot: 0.75f), scrape: 0.5f)),
    ];

    private const int OneLampStage = 2;
    private const int WreckStage = 4;

    /// <summary>Sideways share of a push from which it scrapes the flank.</summary>
    private const float FromAside = 0.5f;

    /// <summary>How much the lightest push scrapes off.</summary>
    private const float MinScrape = 0.4f;

    /// <summary>How much the hardest push scrapes off.</summary>
    private const float MaxScrape = 0.95f;

    /// <summary>How much the hardest hit at an end of the car scrapes the flank beside it.</summary>
    private const float GrazedFlank = 0.5f;

    private static readonly Color CrackedGlass = new(0.09f, 0.1f, 0.11f, 0.66f);

    private readonly DentedBody _body = new(model, DentRules.Player);
    private readonly WornPaint _paint = new(model);
    private BentWheels? _wheels;
    private int _stage;
    private int _side = 1;
    private float _leftScrape;
    private float _rightScrape;
    private Material? _glass;
    private Color _lampLight;

    /// <summary>The paint without its damage.</summary>
    public Material WholePaint => _paint.Whole;

    public void Show(float health)
    {
        DamagedPaint.Prepare();
        if (health >= 1)
        {
            _body.Repair();
            _wheels?.Repair();
            _leftScrape = _rightScrape = 0;
        }
        var stage = 0;
        while (stage < Stages.Length && health < Stages[stage].Below)
            stage++;
        var isNew = stage != _stage;
        _stage = stage;
        _body.Knock((float)stage / Stages.Length, _side);
        ShowOnPaint();
        if (!isNew)
            return;
        ShowOnGlass();
        var lamps = model.Lamps[CarSlot.HeadLamp];
        lamps.Switch.SetActive(stage < WreckStage);
        lamps.Places[0].SetActive(stage < OneLampStage);
        model[CarSlot.HeadLamp].Emission = stage < WreckStage ? _lampLight : Color.Black;
    }

    public override void OnUpdate(float deltaTime) => _wheels?.Update(deltaTime);

    protected override void OnStart() => Register();

    protected override void OnWake()
    {
        base.OnWake();
        if (SceneObject.GetInParents<ICarController>() is { } car)
            _wheels = new(car);
        _lampLight = model[CarSlot.HeadLamp].Emission;
    }

    /// <summary>The depth of dents and scrapes grows with the change of speed, of which <see cref="Crash.Severity"/> is the root.</summary>
    protected override void OnCrash(Crash crash)
    {
        var severity = crash.Severity;
        _side = Transform.InverseTransformPoint(crash.Contact.Point).X < 0 ? -1 : 1;
        _body.Add(crash, severity * severity);
        _wheels?.Bend(crash.Contact.Point, severity);
        var push = Vector3.Dot(crash.Contact.Normal, Transform.Right);
        var isFromAside = MathF.Abs(push) >= FromAside;
        ref var flank = ref (isFromAside ? push > 0 : _side < 0) ? ref _leftScrape : ref _rightScrape;
        flank = MathF.Max(flank, isFromAside ? float.Lerp(MinScrape, MaxScrape, severity) : GrazedFlank * severity * severity);
        ShowOnPaint();
    }

    private void ShowOnPaint()
    {
        var stage = _stage == 0 ? default : Stages[_stage - 1].Damage;
        _paint
            .Show(
                stage with
                {
                    Dents = _body.Dents,
                    LeftScrape = MathF.Max(stage.LeftScrape, _leftScrape),
                    RightScrape = MathF.Max(stage.RightScrape, _rightScrape),
                },
                _body.Whole
            )
            .Forget();
    }

    private static PaintDamage Both(PaintDamage damage, float scrape) => damage with { LeftScrape = scrape, RightScrape = scrape };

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
