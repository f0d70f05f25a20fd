namespace Game;

/// <summary>Why the server refused a request.</summary>
public enum NetworkErrorCode
{
    RequestError = 10001,
    UserNotFound = 10101,
    DuplicateLogin = 10102,
    BannedUser = 10103,
    LoginError = 10104,
    VersionNotMatched = 10201,
    DataVersionNotMathced = 10202,
    InvalidEvent = 10301,
    AuthError = 10401,
    ResourceInsufficient = 10500,
    TribeNotFound = 10600,
    TribeMemberNotFound = 10601,
    TribeMaxMember = 10610,
    InboxNotFound = 10700,
}
