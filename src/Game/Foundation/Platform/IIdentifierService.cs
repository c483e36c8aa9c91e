namespace Slipline.Game.Foundation;

/// <summary>Creates unique ids for entities.</summary>
public interface IIdentifierService
{
    int Next();
}

public sealed class IdentifierService : IIdentifierService
{
    private int _last = 1;

    public int Next() => ++_last;
}
