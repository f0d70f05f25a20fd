/*
 * Compares the saved versions of both documents with Current and shows the dialog when either is
 * older or the caller forces it. The versions are saved when the dialog calls back.
 */
namespace Game;

/// <summary>Asks for agreement to the privacy policy and the terms when it is missing, and starts the platform services.</summary>
public static class ConsentFlow
{
    /// <summary>
    /// Raising Current asks everybody again, since a saved 1 is then too low. Never lies below any
    /// version.
    /// </summary>
    const int Current = 1, Never = -1;

    public static void StartConsentFlow(bool isForceShow)
    {
        var terms = Prefs.GetInt("TermsOfServiceVersion", Never);
        var privacy = Prefs.GetInt("PrivacyPolicyVersion", Never);
        // Only a player with neither version saved counts here; the agreement is then stored
        // without a dialog.
        var hasAnsweredElsewhere = terms == Never && privacy == Never && Me.ATT_Autho >= 1;
        if (!isForceShow && hasAnsweredElsewhere) SaveVersion();
        else if (isForceShow || terms < Current || privacy < Current) Show(ConsentDialogData.GetLocalizedDialog(SystemLanguage.Name));
        Velkard.Initialize();
    }

    static void Show(ConsentDialogData dialog) =>
        NativeDialog.ShowDialogWithClickableUrls("", dialog.Message, dialog.Close, SaveVersion, dialog.LinkableTexts, dialog.LinkableUrls);

    public static void SaveVersion()
    {
        Prefs.SetInt("TermsOfServiceVersion", Current);
        Prefs.SetInt("PrivacyPolicyVersion", Current);
        Prefs.Save();
    }
}
