namespace Slipline.Game.Garage;

/// <summary>Applies the value of one stat.</summary>
public interface IStatApplier
{
    void Apply(int value);
}

/// <summary>For a stat that acts on nothing.</summary>
public sealed class DummyStatApplier : IStatApplier
{
    public void Apply(int value) { }
}
