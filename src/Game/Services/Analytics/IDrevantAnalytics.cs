namespace Slipline.Game.Services.Analytics;

/// <summary>Everything that the game reports about how it is played.</summary>
public interface IDrevantAnalytics
{
    void ReportLoadingStartEvent();
    void ReportLoadingEndEvent();

    void ReportQuality(string quality);
    void ReportControl(string control);
    void ReportBotGhost(bool isGhost);
}
