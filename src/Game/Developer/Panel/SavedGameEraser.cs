using Slipline.Engine;
using Slipline.Engine.Saving;

namespace Slipline.Game.Developer;

/// <summary>Makes the next start a first start. It has to quit, since the services still hold what they loaded.</summary>
public sealed class SavedGameEraser(SaveFolder data, GameHost host)
{
    public void EraseAndQuit()
    {
        data.Erase();
        host.Quit();
    }
}
