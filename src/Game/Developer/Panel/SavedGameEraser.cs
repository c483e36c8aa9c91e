using Slipline.Engine;
using Slipline.Engine.Saving;

namespace Slipline.Game.Developer;

/// <summary>Deletes all saved data. The game has to quit, because its services still hold the data in memory.</summary>
public sealed class SavedGameEraser(SaveFolder data, GameHost host)
{
    public void EraseAndQuit()
    {
        data.Erase();
        host.Quit();
    }
}
