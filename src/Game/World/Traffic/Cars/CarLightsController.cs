using Slipline.Engine.Sound;

namespace Slipline.Game.World;

/// <summary>Indicators and flashing headlights. Both continue by themselves once started.</summary>
public sealed class CarLightsController : Component, ICarLightsController, IUpdate
{
    /// <summary>Seconds on and off in turn. Each pattern ends with the lights off.</summary>
    private static readonly float[][] FlashPatterns =
    [
        [0.2f, 0.1f, 0.1f],
        [0.1f, 0.1f, 0.1f, 0.1f, 0.1f],
    ];

    private SceneObject? _blinking;
    private float _blinkLeft;
    private float[]? _flash;
    private int _flashStep;
    private float _flashLeft;
    private float _hazardLeft;

    /// <summary>The objects that are shown while the driver flashes.</summary>
    public required SceneObject[] HeadLights { get; init; }

    /// <summary>Sounds with the flashes, since those of a car behind are not visible.</summary>
    public AudioSource? Horn { get; init; }

    public SceneObject? LeftTurnLights { get; init; }
    public SceneObject? RightTurnLights { get; init; }
    public float BlinkInterval { get; init; } = 0.5f;

    public void Initialize() => TearDown();

    public void TearDown()
    {
        TurnOffTurnLights();
        _hazardLeft = 0;
        _flash = null;
        SwitchHeadLights(false);
    }

    public void TurnOnTurnLights(bool isRightSide)
    {
        TurnOffTurnLights();
        _blinking = isRightSide ? RightTurnLights : LeftTurnLights;
        _blinkLeft = BlinkInterval;
        _blinking?.SetActive(true);
    }

    public void TurnOffTurnLights()
    {
        _blinking = null;
        LeftTurnLights?.SetActive(false);
        RightTurnLights?.SetActive(false);
    }

    /// <summary>After a crash, when no headlamp flashes any more.</summary>
    public void TurnOnHazardLights(float seconds)
    {
        _hazardLeft = seconds;
        _flash = null;
        SwitchHeadLights(false);
    }

    public void FlashHeadlights()
    {
        if (Horn is { IsPlaying: false })
            Horn.Play();
        if (_hazardLeft > 0)
            return;
        _flash = FlashPatterns[RandomSource.Looks.Range(0, FlashPatterns.Length)];
        (_flashStep, _flashLeft) = (0, _flash[0]);
        SwitchHeadLights(true);
    }

    public void Update()
    {
        // The player has to see to which side a car moves over, even soon after a crash.
        if (_blinking != null)
            BlinkToSide(_blinking);
        else if (_hazardLeft > 0)
            BlinkAsWarning();
        if (_flash == null || (_flashLeft -= Host.Clock.DeltaTime) > 0)
            return;
        _flashStep++;
        SwitchHeadLights(_flashStep % 2 == 0 && _flashStep < _flash.Length);
        if (_flashStep < _flash.Length)
            _flashLeft += _flash[_flashStep];
        else
            _flash = null;
    }

    private void BlinkToSide(SceneObject lights)
    {
        _blinkLeft -= Host.Clock.DeltaTime;
        if (_blinkLeft > 0)
            return;
        _blinkLeft += BlinkInterval;
        lights.SetActive(!lights.ActiveSelf);
    }

    private void BlinkAsWarning()
    {
        _hazardLeft -= Host.Clock.DeltaTime;
        var isOn = _hazardLeft > 0 && _hazardLeft / BlinkInterval % 2 < 1;
        LeftTurnLights?.SetActive(isOn);
        RightTurnLights?.SetActive(isOn);
    }

    private void SwitchHeadLights(bool on)
    {
        foreach (var light in HeadLights)
            light.SetActive(on);
    }
}
