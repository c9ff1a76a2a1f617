namespace Greenstack.Game;

public delegate void ProgressCallBackHandler(BaseLoader loader, float progress);

public delegate void CompleteCallBackHandler(BaseLoader loader);

/// <summary>One step of the boot. A step that fails shows its error and never completes.</summary>
public abstract class BaseLoader : BaseComponent
{
    private ProgressCallBackHandler? onProgressCallBack;
    private CompleteCallBackHandler? onCompleteCallBack;

    public bool IsCompleted { get; private set; }

    /// <summary>False while a step still waits for what it needs, so that its message isn't shown yet.</summary>
    public bool HasStarted { get; protected set; }

    /// <summary>The step's share of the progress bar.</summary>
    public abstract float Weight { get; }

    /// <summary>Shown while the step runs. It is read every frame.</summary>
    public abstract string Message { get; }

    public void StartLoader(ProgressCallBackHandler progressCallBack, CompleteCallBackHandler completeCallBack)
    {
        onProgressCallBack = progressCallBack;
        onCompleteCallBack = completeCallBack;
        HasStarted = true;
        StartLoader();
    }

    /// <summary>The parameters that are reported with a network error during the boot.</summary>
    protected static Dictionary<string, object> ReachabilityParams() => new()
    {
        ["internet_rechability"] = DeviceStateManager.InternetReachability.ToString(),
        ["is_internet_connected"] = DeviceStateManager.IsConnectedToInternet,
    };

    protected static void ShowError(string error, Dictionary<string, object> statParams) =>
        PreloaderScene.Instance?.ShowError(error, statParams);

    protected abstract void StartLoader();

    /// <param name="progress">From 0 to 1.</param>
    protected void TriggerProgress(float progress) => onProgressCallBack?.Invoke(this, progress);

    /// <summary>Lets the boot move on. Only the first call counts.</summary>
    protected void TriggerComplete()
    {
        if (IsCompleted)
            return;
        IsCompleted = true;
        onCompleteCallBack?.Invoke(this);
    }
}
