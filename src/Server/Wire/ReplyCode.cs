namespace GaleFront.Server.Wire;

/// <summary>The values of a reply's "error" that this server uses, named for what they mean here.</summary>
public enum ReplyCode
{
    Success = 0,
    MalformedRequest = 3,
    WrongCheckValue = 4,
    UnknownController = 6,
    UnknownAction = 7,
    NameNotAllowed = 8,
    UnknownItem = 13,
    UnknownId = 15,
    NotEnoughMoney = 18,
    NotEnoughItems = 19,
    AtHighestLevel = 20,
    NotForSale = 21,
    ListFull = 32,
    UnknownFriend = 38,
    AlreadyOpening = 63,
    NotReady = 67,
    MissingParameter = 71,
    WrongParameter = 79,
    AlreadyTaken = 80,
    WrongToken = 87,
    ChestNotReady = 88,
    HasAnotherCode = 100,
    CodeOfAnotherAccount = 101,
    UnknownTransferCode = 102,
    TwoAccounts = 200,
}
