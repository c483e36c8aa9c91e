namespace Slipline.Engine.Sound;

public enum BusValue
{
    Volume,
    Pitch,
    Lowpass,
}

/// <summary>The buses of a game, and names for those of their values that are changed during play.</summary>
public sealed class AudioMixer
{
    private readonly Dictionary<string, (AudioBus Bus, BusValue Value)> _parameters = [];

    public AudioMixer Expose(string name, AudioBus bus, BusValue value)
    {
        _parameters.Add(name, (bus, value));
        return this;
    }

    /// <summary>0 for a name that the mixer doesn't have.</summary>
    public float Get(string name) =>
        !_parameters.TryGetValue(name, out var parameter)
            ? 0
            : parameter.Value switch
            {
                BusValue.Volume => parameter.Bus.Volume,
                BusValue.Pitch => parameter.Bus.Pitch,
                _ => parameter.Bus.Lowpass,
            };

    /// <summary>False, and nothing changes, for a name that the mixer doesn't have.</summary>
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
