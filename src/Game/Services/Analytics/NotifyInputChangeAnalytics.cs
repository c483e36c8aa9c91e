/*
 * Subscribes to the input setting during loading and reports the new type's name on each change;
 * the type in use at launch is not reported.
 */
using Slipline.Game.Driving;

namespace Slipline.Game.Services;

/// <summary>Reports when the player changes the control method.</summary>
public sealed class NotifyInputChangeAnalytics(IInputTypeSettings input, IDrevantAnalytics analytics) : IFirstPassLoader
{
    public int LoadPriority => 50015;

    public Task LoadAsync()
    {
        input.onInputChanged += type => analytics.ReportControl(type.ToString());
        return Task.CompletedTask;
    }
}
