namespace Slipline.Engine.Sound;

public enum BusValue
{
    Volume,
    Pitch,
    Lowpass,
}

/// <summary>The buses of a game, and the named parameters that are changed during play.</summary>
public sealed class AudioMixer
{
    private readonly Dictionary<string, (AudioBus Bus, BusValue Value)> _parameters = [];

    public AudioMixer Expose(string name, AudioBus bus, BusValue value)
    {
        _parameters.Add(name, (bus, value));
        return this;
    }

    /// <summary>The value of a parameter; 0 if the mixer does not have it.</summary>
    public float Get(string name) =>
        !_parameters.TryGetValue(name, out var parameter)
            ? 0
            : parameter.Value switch
            {
                BusValue.Volume => parameter.Bus.Volume,
                BusValue.Pitch => parameter.Bus.Pitch,
                _ => parameter.Bus.Lowpass,
            };

    /// <summary>Sets a parameter. False if the mixer does not have it.</summary>
    public bool Set(string name, float value)
    {
        if (!_parameters.TryGetValue(name, out var parameter))
            return false;
        if (parameter.Value == BusValue.Volume)
            parameter.Bus.Volume = value;
        else if (parameter.Value == BusValue.Pitch)
            parameter.Bus.Pitch = value;
        else
            parameter.Bus.Lowpass = value;
        return true;
    }
}
