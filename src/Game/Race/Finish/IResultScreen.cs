using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>A screen at the end of a race that covers the left of the picture. The camera shows the car beside it.</summary>
public interface IResultScreen;

public static class ResultScreens
{
    public static bool ShowsResult(this IFullScreenUIService ui) => ui.TryFindShownUI<IResultScreen>(out _);
}
