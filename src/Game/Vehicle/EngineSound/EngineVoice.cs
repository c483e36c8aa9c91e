using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Synthesises an engine from its firings. Each sends a pulse into the exhaust, the pipes reflect part of it, and the car's
/// body resonates. Revs and load may be set at any time; the sound follows them smoothly.
/// </summary>
public sealed class EngineVoice : IAudioStream
{
    private const int Rate = 48000;

    /// <summary>Samples between two updates of the controls.</summary>
    private const int ControlStep = 32;

    /// <summary>Ignition cuts of the limiter per second.</summary>
    private const float LimiterRate = 13;

    /// <summary>The share of the time that the cuts last.</summary>
    private const float LimiterShare = 0.45f;

    private const float CrackleSeconds = 1.3f;

    /// <summary>Share of the firing frequency that is taken out. Left in, it would drown the other tones, and the engine would hum.</summary>
    private const float HumCut = 0.7f;

    /// <summary>Level of the gas that roars out with the pulses.</summary>
    private const float Roar = 1.15f;

    /// <summary>The pulses of more cylinders overlap, and need less each.</summary>
    private const float CylindersAtFullRoar = 6;

    /// <summary>Hertz. At constant speed too, revs and level wander a little.</summary>
    private const float WanderRate = 2;

    /// <summary>Factors on the smoothed noise, which is mostly below 0.05: revs wander by half a percent, the level by 1 dB.</summary>
    private const float RpmWander = 0.12f;
    private const float LevelWander = 3;

    private static readonly float PopFade = MathF.Exp(-1 / (0.009f * Rate));

    private readonly EngineCharacter _character;
    private readonly ExhaustBank[] _banks;
    private readonly float[] _cylinderGains;
    private readonly float[] _firingAngles;
    private WhiteNoise _noise;
    private StateFilter _tone;
    private StateFilter _body;
    private StateFilter _throat;
    private StateFilter _hum;
    private StateFilter _roar;
    private StateFilter _intake;
    private StateFilter _rumble;
    private StateFilter _pops;
    private Smoother _rpm;
    private Smoother _load;
    private Smoother _boost;
    private Smoother _level;
    private Smoother _wander;
    private float _crank;
    private float _limiterPhase;
    private int _cylinder;
    private float _crackle;
    private float _pop;
    private float _whinePhase;
    private float _boostPhase;
    private float _last;

    public EngineVoice(EngineCharacter character, uint seed = 1)
    {
        _character = character;
        _noise = new WhiteNoise(seed);
        _banks = [.. character.LongPipes.Select((pipe, i) => new ExhaustBank(pipe, character.ShortPipes[i], character.Reflection, Rate))];
        _cylinderGains = [.. character.Banks.Select(bank => character.BankGains[bank] * (1 + character.Unevenness * _noise.Next()))];
        _firingAngles = FiringAngles(character);
        const float controlRate = (float)Rate / ControlStep;
        _rpm.Set(9, controlRate);
        _load.Set(7, controlRate);
        _boost.Set(0.7f, controlRate);
        _level.Set(1.5f, controlRate);
        _wander.Set(WanderRate, controlRate);
        _rpm.Value = Rpm;
        _level.Value = 0.1f;
        _body.Set(character.Body, 2.2f, Rate);
        _throat.Set(character.Throat, 0.4f, Rate);
        _roar.Set(1200, 0.7f, Rate);
        _pops.Set(750, 0.6f, Rate);
        _rumble.Set(26, 0.7f, Rate);
    }

    public int SampleRate => Rate;

    public float Rpm { get; set; } = 900;

    /// <summary>0 is coasting, 1 full throttle.</summary>
    public float Load { get; set; }

    /// <summary>Speed of the gears, 0 to 1.</summary>
    public float Speed { get; set; }

    /// <summary>The limiter interrupts the firings.</summary>
    public bool IsLimited { get; set; }

    public void Fill(Span<float> samples)
    {
        for (var at = 0; at < samples.Length; at += ControlStep)
            Render(samples.Slice(at, Math.Min(ControlStep, samples.Length - at)));
    }

    private void Render(Span<float> samples)
    {
        var seconds = samples.Length / (float)Rate;
        _limiterPhase = IsLimited ? (_limiterPhase + LimiterRate * seconds) % 1 : 1;
        var isCut = _limiterPhase < LimiterShare;
        var wander = _wander.Next(_noise.Next());
        var rpm = MathF.Max(300, _rpm.Next(isCut ? 0.94f * Rpm : Rpm)) * (1 + RpmWander * wander);
        var load = _load.Next(Load);
        var revs = rpm / 6000;
        var boost = _boost.Next(load * Math.Clamp((rpm - 1800) / 3500, 0, 1));
        Crackle(rpm, load, seconds);

        var slow = MathF.Max(0.0009f, 55 / (6 * rpm) / 2);
        foreach (var bank in _banks)
            bank.Shape(slow, slow * (0.24f - 0.16f * load), Rate);
        _tone.Set((1300 + 1900 * load + 1100 * revs) * _character.Brightness, 0.8f, Rate);
        _intake.Set(380 + 90 * revs, 1.6f, Rate);
        _hum.Set(1.15f * rpm / 120 * _character.Banks.Length, 0.4f, Rate);

        var crankStep = rpm * 6 / Rate;
        var height = (0.42f + 0.58f * load) * (0.75f + 0.25f * revs) * (isCut ? 0.12f : 1);
        var rasp = _character.Rasp * (0.45f + 0.55f * load);
        var drive = 0.8f + 1.2f * load;
        var roar = Roar * (0.25f + 0.75f * load) * MathF.Min(1, CylindersAtFullRoar / _character.Banks.Length);
        // The pipes damp some revs and amplify others. A little of that adds character, but all of it would leave gaps.
        // An idling engine is lifted, or music would cover it.
        var idling = 0.14f * MathF.Exp(-rpm / 1200);
        var wanted = (0.11f + 0.05f * revs + idling) * (1 + load * (0.7f + 0.45f * revs));
        var loudness = wanted / MathF.Pow(MathF.Max(0.002f, _level.Value), 0.85f) * (1 + LevelWander * load * wander);
        var power = 0f;

        for (var i = 0; i < samples.Length; i++)
        {
            _crank += crankStep;
            if (_crank >= _firingAngles[_cylinder])
            {
                _crank -= _firingAngles[_cylinder];
                Fire(height, load);
            }
            var exhaust = 0f;
            foreach (var bank in _banks)
                exhaust += bank.Next(_noise.Next());
            exhaust = MathF.Tanh(exhaust * drive);
            var edge = exhaust - 0.82f * _last;
            _last = exhaust;

            var sound = _tone.Low(edge) + _character.BodyGain * _body.Band(exhaust) + rasp * _throat.Band(exhaust);
            sound -= HumCut * _hum.Band(sound);
            sound += roar * _roar.Band(MathF.Abs(exhaust) * _noise.Next());
            sound += _intake.Band(_noise.Next()) * (0.015f + 0.10f * load * revs);
            sound += Extras(revs, load, boost);
            sound -= _rumble.Low(sound);
            power += sound * sound;
            samples[i] = MathF.Tanh(sound * loudness + _pops.Band(_pop * _noise.Next()));
            _pop *= PopFade;
        }
        _level.Next(MathF.Sqrt(power / samples.Length));
    }

    private void Fire(float height, float load)
    {
        _cylinder = (_cylinder + 1) % _character.Banks.Length;
        var spread = 0.3f - 0.05f * load;
        var pulse = height * _cylinderGains[_cylinder] * (1 + spread * _noise.Next());
        _banks[_character.Banks[_cylinder]].Fire(pulse);
    }

    /// <summary>
    /// Crankshaft degrees from each pulse to the next. The cylinders' ways to the pipe differ, which makes the engine
    /// growl.
    /// </summary>
    private static float[] FiringAngles(EngineCharacter character)
    {
        var count = character.Banks.Length;
        float Late(int cylinder) => character.Unevenness * 120 / count * MathF.Sin(2.4f * (cylinder % count));
        return [.. Enumerable.Range(0, count).Select(i => 720f / count + Late(i + 1) - Late(i))];
    }

    /// <summary>For a moment after a strong pull, unburnt fuel pops in the exhaust.</summary>
    private void Crackle(float rpm, float load, float seconds)
    {
        if (load > 0.5f && rpm > 3500)
            _crackle = 1;
        if (load >= 0.2f)
            return;
        _crackle = rpm < 2000 ? 0 : MathF.Max(0, _crackle - seconds / CrackleSeconds);
        if (MathF.Abs(_noise.Next()) < _character.Crackle * MathF.Sqrt(_crackle) * seconds)
            _pop = (1.7f + 3.4f * _crackle) * (1 + 0.6f * _noise.Next());
    }

    private float Extras(float revs, float load, float boost)
    {
        var sound = 0f;
        if (_character.Whine > 0)
        {
            _whinePhase = (_whinePhase + (300 + 2600 * Speed) / Rate) % 1;
            sound +=
                _character.Whine
                * 0.05f
                * Speed
                * (0.4f + 0.6f * load)
                * (MathF.Sin(MathF.Tau * _whinePhase) + 0.4f * MathF.Sin(2 * MathF.Tau * _whinePhase));
        }
        if (_character.Turbo > 0)
        {
            _boostPhase = (_boostPhase + (2600 + 5200 * boost) / Rate) % 1;
            sound += _character.Turbo * boost * (0.018f * MathF.Sin(MathF.Tau * _boostPhase) + 0.02f * _noise.Next() * revs);
        }
        return sound;
    }
}
