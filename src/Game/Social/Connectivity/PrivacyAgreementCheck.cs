namespace Greenstack.Game;

/// <summary>Opens the consent screen when the play scene starts, if consent is due.</summary>
public sealed class PrivacyAgreementCheck : BaseComponent
{
    protected override void OnStart()
    {
        if (PopupPrivacyAgreement.IsDue)
            PopupController?.Get<PopupPrivacyAgreement>();
    }
}
